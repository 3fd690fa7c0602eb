import { mobileconfig } from 'site/config/MobileConfig';
import { DrawInfoCollection } from 'site/externalServices/qb/js/models/DrawInfoCollection';
import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import type { GameConfig } from 'site/game/common/GameConfig';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { countDown } from 'site/js/utils/common/countDown';
import { frameDrawn } from 'site/js/utils/common/motion';
import { quietly } from 'site/js/utils/loader/Loader';
import { common } from 'site/nls/i18n';

/** "Thu, Dec 24"; nothing where there is no draw. */
export const drawDate = (draw?: DrawInfoModel) => {
  const time = draw?.getCloseTime();
  return time ? commonutils.formatDate(time, common.dateFormats.nextDrawDateMainCarousel) : '';
};

/** What can be won in the next draw. */
export const jackpotText = ({ i18n }: GameConfig, draw?: DrawInfoModel) =>
  draw && Number(draw.get('estimatedJackpot')) > 0
    ? `${common.currencySymbol}${draw.getFormattedEstimatedJackpot()}`
    : i18n.maxPayout || common.jackpotPending;

/** Writes it into its place. The label before that says nothing alone. */
export const writeJackpot = (place: JQuery, jackpot: string) => {
  place.text(jackpot).toggleClass('pending', jackpot === common.jackpotPending);
  place.prev('[data-qb-selector="jackpotLabel"]').toggleClass('is-alone', !jackpot);
};

/** The draws of a game whose numbers are known, newest first. */
export const pastDraws = (draws: DrawInfoCollection, { apiName }: GameConfig) =>
  draws
    .findByGameName(apiName)
    .filter((draw) => draw.get('status') === 'PAYABLE')
    .sort((one, other) => Number(other.getDrawTime()) - Number(one.getDrawTime()));

/** Milliseconds, by the platform's clock. */
const timeToClose = (draw: DrawInfoModel) =>
  Number(draw.get('closeTime')) + externalservicemanager.getDrawGameTimeDifferenceBetweenHost() - Date.now();

/** From the last read; a draw that has closed since is no longer the next one. */
const knownDraws = (gameName?: string) => {
  const draws = externalservicemanager.getKnownDrawInfo(gameName) ?? new DrawInfoCollection();
  const isOver = (draw: DrawInfoModel) => draw.get('status') === 'OPEN' && timeToClose(draw) <= 0;
  draws.remove(draws.models.filter(isOver));
  return draws;
};

/** Sooner, the copy would answer. */
const timeToNextRead = () => mobileconfig.apiCacheTTL.drawGames + 1000;

/** Until what is shown of the games changes: their first draw closes. Keno's is over in minutes, and not named. */
const timeToChange = (games: readonly GameConfig[], draws: DrawInfoCollection) => {
  const times = games.flatMap(({ apiName, isKeno }) => {
    const open = draws.getOpenDrawByGameName(apiName);
    const draw = open ?? draws.getLatestClosedDraw(apiName);
    if (isKeno || !draw || !Number(draw.getCloseTime())) return [];
    const left = timeToClose(draw);
    if (left > 0) return left;
    // The platform may call it open for a little longer, or open the next one later; of a game that has ended, never.
    return open ? timeToNextRead() : Math.max(timeToNextRead(), -left);
  });
  return times.length ? Math.min(...times) : undefined;
};

/**
 * Shows what is known of the games' draws at once, so that nothing flickers, and then what the platform says: again each
 * time that one of their next draws closes, or a minute after it said nothing, for as long as the place where they stand
 * is on the page. There is a `failure` when it says nothing and the game's next draw is not known.
 */
export const followDraws = async (
  place: Element,
  games: readonly GameConfig[],
  show: (game: GameConfig, draws: DrawInfoCollection, failure?: unknown) => void,
  failed: readonly GameConfig[] = [],
) => {
  const known = knownDraws(games.length === 1 ? games[0]?.apiName : undefined);
  for (const game of games) if (known.getOpenDrawByGameName(game.apiName)) show(game, known);
  // The page is on screen before anything else is read.
  await frameDrawn();
  const { draws, failure } = await quietly(() => externalservicemanager.getDrawInfo()).then(
    ({ model }) => ({ draws: model, failure: undefined }),
    (error: unknown) => ({ draws: known, failure: error }),
  );
  const failing = failure ? games.filter(({ apiName }) => !draws.getOpenDrawByGameName(apiName)) : [];
  for (const game of games) {
    if (!failing.includes(game)) show(game, draws);
    // What goes on failing has been told.
    else if (!failed.includes(game)) show(game, draws, failure);
  }
  const left = failure ? timeToNextRead() : timeToChange(games, draws);
  if (left) countDown(place, left, { onEnd: () => void followDraws(place, games, show, failing) });
};

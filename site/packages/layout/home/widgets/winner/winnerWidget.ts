/*
 * Shows pictures of winners, without those of a jackpot game whose last win is no longer news.
 * `read` fetches the winners and the flags of `jackpotBannerReset` side by side and filters the
 * one by the other. It then tells `expectWinners` whether any are left. A flag comes from the draw
 * history, where `#flagOf` looks for the win and `showBanner` judges its age.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import type { RecentWinner } from 'site/game/flows/common/templates/RecentWinnersPopupTmpl';
import { winnersOf } from 'site/game/flows/common/utils/winnersOf';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { quietly } from 'site/js/utils/loader/Loader';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import { expectWinners } from '../../utils/areWinnersExpected';
import { RememberedContent } from '../RememberedContent';
import { imageFadeIn } from '../strip';
import { winnerWidgetTmpl } from './winnerWidgetTmpl';

type Winners = readonly RecentWinner[];

/** Their winners are news only for some days after a jackpot; it is won with this match. */
const jackpotGames = [{ classname: 'powerball', match: '5/5+PB' }];
const daysOfNews = 7;
/**
 * A jackpot won before these draws counts as not won, and its winners are left out.
 */
const drawsLookedThrough = 10;

/**
 * Whitespace is taken out of the name first, so '5/5+PB   ' matches '5/5+PB'. A tier without a
 * share had no winner, and a draw without tiers counts as not won.
 */
const isJackpotWon = (draw: DrawInfoModel, match: string) =>
  (draw.get('prizeTiers') ?? []).some(
    ({ name = '', shareAmount = 0 }) => name.replace(/\s/g, '') === match && shareAmount > 0,
  );

/** Pictures of players who won much. */
class WinnerWidget extends RememberedContent<Winners> {
  async read(): Promise<Winners | undefined> {
    const url = `${mobileconfig.cms.endPoints.recentWinnersPrefix.url}globalrecentwinners.json`;
    const [isNews, all] = await Promise.all([
      this.jackpotBannerReset(),
      quietly(() => externalcontentmanager.getContent(url, ([{ content }]) => winnersOf(content))),
    ]);
    // Only an outright `false` hides a winner. A game that isn't in `jackpotGames` has no flag,
    // gives `undefined` and stays.
    const winners = all.filter(({ gameClassname }) => isNews[gameClassname] !== false);
    expectWinners(winners.length > 0);
    return winners.length ? winners : undefined;
  }

  template(winners: Winners) {
    return winnerWidgetTmpl({ winners });
  }

  listen() {}

  override start(section: HTMLElement) {
    imageFadeIn(section);
  }

  /** By the games' class names: whether winners of a game that depends on its jackpot are shown. */
  async jackpotBannerReset(): Promise<Record<string, boolean | undefined>> {
    const flags = jackpotGames.flatMap(({ classname, match }) => {
      const game = gameconfigmanager.getGameConfiguration(classname);
      // A game that isn't configured adds no entry, so it gets no flag and its winners aren't held
      // back.
      return game ? [this.#flagOf(game, match)] : [];
    });
    return Object.fromEntries(await Promise.all(flags));
  }

  /** To the end of the seventh day after the draw, by the platform's clock. */
  showBanner(draw: DrawInfoModel) {
    const end = new Date(Number(draw.getCloseTime()));
    // The calendar is used instead of adding 7 times 24 hours: a draw on the 16th at 02:24 counts
    // to the last millisecond of the 23rd, also across a clock change. `setDate` carries over into
    // the next month by itself.
    end.setHours(23, 59, 59, 999);
    end.setDate(end.getDate() + daysOfNews);
    return end.getTime() > (mobileapp.models?.currentDate ?? Date.now());
  }

  async #flagOf(game: GameConfig, match: string) {
    try {
      const { model } = await quietly(() =>
        externalservicemanager.getDrawHistory(game, null, '', '', drawsLookedThrough),
      );
      // The first match is taken, so the history has to come with the newest draw first for this
      // to be the latest win.
      const won = model.draws?.find((draw) => isJackpotWon(draw, match));
      return [game.classname, won !== undefined && this.showBanner(won)] as const;
    } catch {
      // Without a history the winners stay. The error must end here, or it would reject the
      // `Promise.all` in `read` and take the winners of the other games with it.
      return [game.classname, true] as const;
    }
  }
}

export const winnerWidget = new WinnerWidget();

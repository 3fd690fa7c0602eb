import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import type { GameConfig } from 'site/game/common/GameConfig';

/** What the player looks for among past draws. */
export interface DrawSearch {
  /** As typed. A draw that has any one of them is found. */
  primary?: readonly string[];
  /** Looked for among the bonus numbers only. */
  secondary?: readonly string[];
  /** Both of them included, in milliseconds. */
  period?: { from: number; to: number };
}

/** The draws of a list, and the one of them that the player has opened. */
export interface OpenedDraw {
  draws: readonly DrawInfoModel[];
  index: number;
}

export const drawsPerPage = 15;

const queryOf = ({ primary = [], secondary = [], period }: DrawSearch) => {
  const numbers = [...primary, ...secondary].join();
  return [numbers && `&selections=${numbers}`, period && `&date-to=${period.to}&date-from=${period.from}`]
    .filter(Boolean)
    .join('');
};

const haveCommon = (typed: readonly string[], drawn: readonly string[]) =>
  typed.some((number) => drawn.some((other) => Number(other) === Number(number)));

/** The platform finds a number in whichever colour it was drawn. */
const isFound = (draw: DrawInfoModel, { isPickGame }: GameConfig, { primary = [], secondary = [] }: DrawSearch) => {
  if (!primary.length && !secondary.length) return true;
  const white = [draw.getPrimaryNumbers(), draw.getDoublePlayPrimaryNumbers()].flatMap((numbers) => numbers ?? []);
  const red = [draw.getSecondaryNumbers(), draw.getDoublePlaySecondaryNumbers()].flatMap((numbers) => numbers ?? []);
  return haveCommon(primary, isPickGame ? white.flatMap((digits) => [...digits]) : white) || haveCommon(secondary, red);
};

/** One page of a game's past draws, newest first; `url` is the `nextPageUrl` of the page before. */
export const readPastDraws = async (game: GameConfig, search: DrawSearch = {}, url?: string) => {
  const { model, response } = await externalservicemanager.getDrawHistory(
    game,
    url,
    queryOf(search),
    game.isPickGame ? 'Straight' : '',
    game.isPickGame ? game.maxPreviousResults : drawsPerPage,
  );
  return {
    ...response,
    items: (model.draws ?? [])
      .filter((draw) => isFound(draw, game, search))
      .sort((one, other) => Number(other.getCloseTime()) - Number(one.getCloseTime())),
    records: response.draws,
  };
};

import type { GameConfig, WizardType } from 'site/game/common/GameConfig';

/**
 * The game's page, the choice of how to play, the play type, the plays, and the draws with which the wager is finished.
 * Only pick games have a play type; in the others its place is that of the plays.
 */
type WizardStep = 'home' | 'start' | 'type' | 'plays' | 'draws';
type WizardGame = Pick<GameConfig, 'classname' | 'wizardType'>;

/** Keno has one page for both the play and its draws. */
const places: Record<WizardType, Record<WizardStep, number>> = {
  drawBasedGames: { home: 0, start: 1, type: 2, plays: 2, draws: 3 },
  pickGames: { home: 0, start: 1, type: 2, plays: 3, draws: 4 },
  kenoGames: { home: 0, start: 1, type: 2, plays: 2, draws: 2 },
};

/** Where a step stands in the wizard of the game. */
export const wizardPlace = ({ wizardType }: WizardGame, step: WizardStep) => places[wizardType][step];

/**
 * The way to a step of the game's wizard. It may go on with how the next play comes about ("quickpick", "handpicked",
 * "recent") and with "edit" or "create".
 */
export const wizardRoute = (game: WizardGame, step: WizardStep, ...details: string[]) =>
  ['#game', game.classname, 'wizard', wizardPlace(game, step), ...details].join('/');

import { EinstantRevealSummary } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import type { EinstantWager } from 'site/externalServices/qb/js/models/EinstantWagerModel';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { BaseModel } from 'site/js/models/BaseModel';

/** The wager that is played, or what is known of it before it is placed. */
export type Ticket = BaseModel<Partial<EinstantWager>>;

declare module 'site/js/bootstrap/namespace' {
  interface SharedModels {
    reveal?: EinstantRevealSummary;
    ticket?: Ticket | BaseCollection;
    isTryMode?: boolean;
    /** The unfinished wager that is resumed belongs to an instant game that is no longer sold. */
    suspendedWO?: boolean;
  }
}

const models = () => {
  mobileapp.models ??= {};
  return mobileapp.models;
};

let isBuying = false;

/** What is about to be played among the instant games. */
export const RevealManager = {
  /** Begins with another game: nothing of the one before stays. */
  choose(game: EinstantRevealSummary) {
    RevealManager.setReveal(game);
    RevealManager.setTicket(undefined);
    RevealManager.setSuspendedWO(false);
  },

  /** Keeps a copy, which later changes to the catalogue do not reach. */
  setReveal(game: EinstantRevealSummary | undefined) {
    models().reveal = game && new EinstantRevealSummary({ ...game.attributes });
  },
  getReveal: () => mobileapp.models?.reveal,

  /** Of a list of wagers the first one counts. */
  setTicket(ticket: Ticket | BaseCollection | undefined) {
    models().ticket = ticket;
  },
  /** An empty record when there is none. */
  getTicket(): Ticket {
    const ticket = mobileapp.models?.ticket;
    return (ticket instanceof BaseCollection ? ticket.at(0) : ticket) ?? new BaseModel();
  },

  setIsTryMode(isTry: boolean) {
    models().isTryMode = isTry;
  },
  getIsTryMode: () => mobileapp.models?.isTryMode ?? false,

  setSuspendedWO(isSuspended: boolean) {
    models().suspendedWO = isSuspended;
  },
  getSuspendedWO: () => mobileapp.models?.suspendedWO ?? false,

  /** From the start of a purchase to its end, a sign-in on the way included. */
  setBuyProcessInProgressStatus(isInProgress: boolean) {
    isBuying = isInProgress;
  },
  getBuyProcessInProgressStatus: () => isBuying,

  /** A purchase that is under way stays so. */
  resetManager() {
    Object.assign(models(), { reveal: undefined, ticket: undefined, isTryMode: undefined, suspendedWO: undefined });
  },
};

import { mobileapp } from 'site/js/bootstrap/namespace';

declare module 'site/js/bootstrap/namespace' {
  interface SharedModels {
    /** The unfinished wager that is resumed belongs to an instant game that is no longer sold. */
    suspendedWO?: boolean;
  }
}

/** What is about to be played among the instant games. */
export const RevealManager = {
  setSuspendedWO(isSuspended: boolean) {
    mobileapp.models ??= {};
    mobileapp.models.suspendedWO = isSuspended;
  },
  getSuspendedWO: () => mobileapp.models?.suspendedWO ?? false,
};

import type { DynamicFlags } from 'site/game/common/utils/dynamicFlags';
import { store } from 'site/js/utils/common/store';

const shownKey = 'wizard-info-popup-reset';

/** What players of this game are to be told before they build a wager, if it is due. It counts as told then. */
export const takeWizardNotice = (flags: DynamicFlags, classname: string): string | undefined => {
  const reset = new Date(flags.wizardInfoPopupReset ?? 0).getTime() || 0;
  const isNew = reset > (store.get<number>(shownKey) ?? reset - 1);
  const isMeant = flags.showWizardInfoPopup && flags.gameListForDeletion?.includes(classname);
  if (!isMeant || !(isNew || flags.wizardMultiInfoPopup)) return undefined;
  store.set(shownKey, reset);
  return flags.wizardInfoPopupMessage;
};

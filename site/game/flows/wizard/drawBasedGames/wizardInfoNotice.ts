import { mobileconfig } from 'site/config/MobileConfig';
import { store } from 'site/js/utils/common/store';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';

const shownKey = 'wizard-info-popup-reset';

interface DynamicFlags {
  /** `classname`s of the games that the notice is about. */
  gameListForDeletion?: string[];
  showWizardInfoPopup?: boolean;
  /** At every visit, not once. */
  wizardMultiInfoPopup?: boolean;
  /** Moving this date on shows the notice once more. */
  wizardInfoPopupReset?: string;
  wizardInfoPopupMessage?: string;
}

export const readDynamicFlags = async (): Promise<DynamicFlags> => {
  const [document] = await externalcontentmanager
    .getContent<{ content?: DynamicFlags }>(mobileconfig.cms.endPoints.appDynamicFlagConfig)
    .catch(() => []);
  return document?.content ?? {};
};

/** What players of this game are to be told before they build a wager, if it is due. It counts as told then. */
export const takeWizardNotice = (flags: DynamicFlags, classname: string): string | undefined => {
  const reset = Date.parse(flags.wizardInfoPopupReset ?? '') || 0;
  const isNew = reset > (store.get<number>(shownKey) ?? reset - 1);
  const isMeant = flags.showWizardInfoPopup && flags.gameListForDeletion?.includes(classname);
  if (!isMeant || !(isNew || flags.wizardMultiInfoPopup)) return undefined;
  store.set(shownKey, reset);
  return flags.wizardInfoPopupMessage;
};

import { mobileconfig } from 'site/config/MobileConfig';
import { readRecord, withoutNulls } from 'site/js/utils/common/records';
import { quietly } from 'site/js/utils/loader/Loader';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';

/** Games that leave the app, and what their players are told. Times are milliseconds or date texts. */
export interface DynamicFlags {
  /** By `classname` in the wizard, by `apiName` on saved playslips. */
  gameListForDeletion?: string[];

  disableHomeScreenPlayslipDeletion?: boolean;
  /** When games were retired last. */
  homeScreenInfoPopupReset?: number | string;
  showHomeScreenPopup?: boolean;
  homeScreenInfoPopupMessage?: string;

  showWizardInfoPopup?: boolean;
  /** At every visit, not once. */
  wizardMultiInfoPopup?: boolean;
  /** Moving this date on shows the notice once more. */
  wizardInfoPopupReset?: number | string;
  wizardInfoPopupMessage?: string;
}

/** None are set when they cannot be read. */
export const readDynamicFlags = async (): Promise<DynamicFlags> => {
  const { appDynamicFlagConfig } = mobileconfig.cms.endPoints;
  const reading = quietly(() =>
    externalcontentmanager.getContent(appDynamicFlagConfig, ([{ content }]) =>
      withoutNulls(readRecord<DynamicFlags>(content)),
    ),
  );
  return reading.catch(() => ({}));
};

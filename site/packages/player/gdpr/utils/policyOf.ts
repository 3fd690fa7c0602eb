import { readRecord, readText } from 'site/js/utils/common/records';
import type { Items } from 'site/packages/cms/js/ExternalContentManager';
import type { PrivacyPolicy } from '../templates/PrivacyPolicyPopupTmpl';

/** Reads a privacy policy. One without a text is none: nobody could accept it. */
export const policyOf = ([item]: Items): PrivacyPolicy => ({
  ...readRecord<PrivacyPolicy>(item),
  content: readText(item.content),
});

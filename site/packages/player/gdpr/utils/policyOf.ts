/*
 * Turns the first content item into a privacy policy and throws when it has nothing to show.
 */
import { elementFrom } from 'site/js/utils/common/dom';
import { html, markupOf } from 'site/js/utils/common/html';
import { readRecord, readText } from 'site/js/utils/common/records';
import type { Items } from 'site/packages/cms/js/ExternalContentManager';
import type { PrivacyPolicy } from '../templates/PrivacyPolicyPopupTmpl';

const showsSomething = (content: string) => {
  const shown = elementFrom(html`<div>${markupOf(content)}</div>`);
  // Letters and digits of any script count; spaces, no-break spaces and punctuation do not. A
  // picture is enough, as the policy may be one.
  return /[\p{L}\p{N}]/u.test(shown.textContent) || shown.querySelector('img, svg') !== null;
};

/** Reads a privacy policy. One without anything to read is none: nobody could accept it. */
export const policyOf = ([item]: Items): PrivacyPolicy => {
  const content = readText(item.content);
  if (!showsSomething(content)) throw new Error('There is nothing to read.');
  // The checked content comes last so that it wins over the one in the record.
  return { ...readRecord<PrivacyPolicy>(item), content };
};

/*
 * Checks the merged texts of the app as data. One test walks through all groups, looking for texts
 * that are empty or still hold a placeholder; the other tries the validation patterns among them
 * on sample input.
 */
import { elementFrom } from 'site/js/utils/common/dom';
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { expect, test } from 'vitest';

type Group = { [key: string]: string | Group };

/**
 * Flattens nested groups into pairs of path and text by calling itself with the longer path. The
 * text `noActiveVouchersTip` in the group `myVoucher` comes out under "myVoucher >
 * noActiveVouchersTip", which tells where to look when a test fails.
 */
function textsOf(group: Group, path = ''): [path: string, text: string][] {
  return Object.entries(group).flatMap(([key, value]) =>
    typeof value === 'string' ? [[path + key, value] as [string, string]] : textsOf(value, `${path}${key} > `),
  );
}

/** "<support phone>", " ..." in place of a number, or a value that the deployment lacks. */
function isUnfilled(text: string) {
  // Parsed as markup, a placeholder such as "<support phone>" becomes an element that HTML does
  // not know, while real tags such as a paragraph pass.
  const page = elementFrom(html`<div>${t(text)}</div>`);
  const unknown = [...page.querySelectorAll('*')].some((element) => element instanceof HTMLUnknownElement);
  // Three dots count only at the start or after white space, where a number would stand;
  // "Loading..." is fine.
  return unknown || /(^|\s)\.\.\.|\bundefined\b/.test(text);
}

test('every text is there and filled in', () => {
  const texts = textsOf(common);
  // White space alone counts as empty too.
  const empty = texts.filter(([, text]) => !text.trim()).map(([path]) => path);

  // Comparing the pairs with an empty list, rather than a count with 0, makes a failure print the
  // path and the text.
  expect(texts.filter(([, text]) => isUnfilled(text))).toEqual([]);
  // These texts may be empty. Both sides are in sorted order, so the order of the areas does not
  // matter, but a further empty text has to be listed here.
  expect(empty.sort()).toEqual([
    'emptyString',
    'myVoucher > noActiveVouchersTip',
    'myVoucher > noClosedVouchersTip',
    'pageTitles > #bleCentralPage',
    'pageTitles > #bleIntegratedModeTest',
    'pageTitles > #blePeripheralHybrid',
    'pageTitles > #blePeripheralPage',
    'pageTitles > #debug/pushnotifications',
  ]);
});

test('the patterns among the texts check what players type', () => {
  // Nothing is anchored here, so a pattern has to bring its own "^" and "$" to turn down input
  // that is too long, such as "456712".
  const accepts = (pattern: string, value: string) => new RegExp(pattern).test(value);

  expect(['45671', '4567', '456712', '45 71'].filter((zip) => accepts(common.postalRegex, zip))).toEqual(['45671']);
  // The second word has no special character and the third no capital letter.
  expect(['Passw0rd!', 'Passw0rd1', 'passw0rd!'].filter((word) => accepts(common.passwordRegex, word))).toEqual([
    'Passw0rd!',
  ]);
  expect(['ann@home', '@ann', 'ann@home@work'].filter((name) => accepts(common.usernameRegex, name))).toEqual([
    'ann@home',
  ]);
  expect(['12 St. Ann-Road', '12 Road #4'].filter((line) => accepts(common.addressRegex, line))).toEqual([
    '12 St. Ann-Road',
  ]);
  expect(["O'Fallon", 'Area 51'].filter((city) => accepts(common.cityRegex, city))).toEqual(["O'Fallon"]);
});

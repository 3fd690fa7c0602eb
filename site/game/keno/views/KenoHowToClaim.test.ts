/*
 * Opens the page on how to claim a prize once with its document and once with a failing reply, and
 * compares the title, the heading and the alerts.
 */
import Backbone from 'backbone';
import { common } from 'site/nls/i18n';
import { fakeServer } from 'tests/fakeServer';
import { askedPopups } from 'tests/popups';
import { expect, it } from 'vitest';
import { KenoHowToClaim } from './KenoHowToClaim';

// The content comes with its markup escaped. A heading is found only if it is unescaped before it
// goes into the page.
it.each([
  ['the document', { body: [{ active: true, content: '&lt;h2&gt;At once&lt;/h2&gt;' }] }, 'At once', []],
  ['its title, and an alert, without one', { status: 500 }, undefined, [common.generalError]],
])('shows %s', async (_, reply, heading, alerts) => {
  Backbone.history.start({ silent: true });
  fakeServer({ 'GET /kenoHowToClaimContent.json': reply });
  const popups = askedPopups();
  const page = new KenoHowToClaim();
  await page.handlePageChange();
  expect([page.$('h1').text(), page.$('h2')[0]?.textContent]).toEqual(['How to claim', heading]);
  expect(popups).toMatchObject(alerts.map((body) => ({ popupClass: 'alert', data: { body } })));
});

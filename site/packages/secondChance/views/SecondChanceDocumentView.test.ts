/*
 * Checks the page of documents for two things: the address that is put into links, and the way
 * back after a failed reading.
 */
import Backbone from 'backbone';
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { fakeServer } from 'tests/fakeServer';
import { askedPopups } from 'tests/popups';
import { expect, it } from 'vitest';
import { SecondChanceDocumentView } from './SecondChanceDocumentView';

it('leads to the pages of this deployment, wherever the document names them', async () => {
  // In a replacement string "$&" would stand for the matched text, so this address shows that it
  // is put in literally. The link occurs twice below to show that each placeholder is replaced.
  mobileconfig.secondChanceHowItWorkURL = 'https://lottery.example/$&';
  const link = '&lt;a href=&quot;{{portalPATH}}/form.pdf&quot;&gt;Form&lt;/a&gt;';
  fakeServer({ 'GET /secondChanceHowToClaimContent.json': { body: [{ active: true, content: `${link} ${link}` }] } });
  await new SecondChanceDocumentView().handlePageChange('secondChance/howToClaim');
  const links = Array.from($('.document a'), (anchor) => anchor.getAttribute('href'));
  expect(links).toEqual(Array(2).fill('https://lottery.example/$&/form.pdf'));
});

it('leads back to the other documents when this one cannot be read', async () => {
  Backbone.history.start();
  const popups = askedPopups();
  // No reply is set up for the document, so its reading fails and an alert opens, whose closing
  // leads to the other documents.
  fakeServer();
  await new SecondChanceDocumentView().handlePageChange('secondChance/faq');
  const [alert] = popups;
  if (alert?.popupClass === 'alert') alert.closeCallback?.();
  expect(location.hash).toBe('#secondChance/howItWorks');
});

/*
 * Checks the share button against a fake share sheet: that taps do not pile up sheets, and that
 * the button is only offered where the phone has one.
 */
import $ from 'jquery';
import { native } from 'site/js/native/native';
import { offerTicketSharing } from 'site/packages/player/scanStoreNotify/utils/offerTicketSharing';
import { fakeServer } from 'tests/fakeServer';
import { expect, it } from 'vitest';
import { SocialSharingWidget } from './SocialSharingWidget';

it('opens one share sheet at a time', () => {
  // The sheets keep their failure callback without calling it, so each counts as open until the
  // test ends it.
  const sheets: { options: object; fail: (reason: string) => void }[] = [];
  native.socialSharing = { shareWithOptions: (options, _done, fail) => sheets.push({ options, fail }) };
  const host = $('#pageContent')[0] as HTMLElement;
  new SocialSharingWidget(host, 'I won', 'Lottery', '').render();
  const tap = () => $('#shareBtn').trigger('click');
  tap();
  tap();
  expect(sheets.map(({ options }) => options)).toEqual([{ message: 'I won', subject: 'Lottery', files: [''] }]);
  // A sheet that fails must free the button too, or the third tap would do nothing.
  sheets[0]?.fail('closed');
  tap();
  expect(sheets).toHaveLength(2);
});

// The number serves twice, as the share sheets the phone has and as the buttons expected.
it.each([0, 1])('is there on a phone with %d share sheets', async (sheets) => {
  if (sheets) native.socialSharing = { shareWithOptions: () => undefined };
  const texts = { active: true, gamepage: 'TicketPage', message: '', subject: '', image: '' };
  fakeServer({ 'GET /SocialSharingContent.json': { body: [texts] } });
  const place = $('#pageContent')[0];
  await offerTicketSharing('TicketPage', { place, subject: '', about: '' });
  expect($('#shareBtn')).toHaveLength(sheets);
});

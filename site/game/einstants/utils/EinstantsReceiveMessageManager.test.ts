/*
 * Feeds messages to `receiveMessage` as a running game would and watches what follows: a popup, a
 * request to close the game, or a call on the purchase manager. That manager is a set of spies, so
 * no purchase takes place. The phase given to `start` decides who explains an unknown failure, the
 * game or the app.
 */
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';
import { askedPopups } from 'tests/popups';
import { expect, it, vi } from 'vitest';
import type { EinstantsPurchaseManager } from '../EinstantsPurchaseManager';
import type { KitFailure } from '../messages';
import { EinstantsReceiveMessageManager } from './EinstantsReceiveMessageManager';

const start = (pindlePhase = 2) => {
  // `initializeProtocol` resolves unless a test says otherwise, which stands for a terminal that
  // can be reached.
  const manager = {
    buyWager: vi.fn(),
    tryWager: vi.fn(),
    initializeProtocol: vi.fn(() => Promise.resolve()),
    placeTryWager: vi.fn(),
    prepareShoppingCartAndDoBuyWagerPurchase: vi.fn(),
  };
  const closed = vi.fn();
  messagebus.subscribe(EVENTS.FORCE_CURRENT_POPUP_TO_CLOSE, closed, closed);
  const launch = { assetsToEmbed: [], configObject: { pindlePhase } };
  const { receiveMessage } = new EinstantsReceiveMessageManager(launch, manager as unknown as EinstantsPurchaseManager);
  return { receiveMessage, manager, closed, popups: askedPopups() };
};

const failure = (errorCode: string | number, textMsg: unknown = 'Oops <b>'): KitFailure => ({ errorCode, textMsg });

// An expected text of undefined means no notice and one request to close. "E1" shows both sides:
// in phase 2 the game just closes, in phase 1 its message is shown with `<b>` escaped. A `textMsg`
// that is no text gives way to a general sentence with the code. "constructor" must not be found
// as an inherited property of the table of texts.
it.each<[string, number, { data?: KitFailure; errorCode?: number }, string | undefined]>([
  ['a known code', 2, { data: failure('OVER_QUOTA') }, common.pindle2.OVER_QUOTA],
  ['a known code of the message itself', 2, { errorCode: 20_782 }, common.pindle2[20_782]],
  ['a failure of the page', 2, { data: failure('GENERIC') }, common.generalError],
  ['a code that the game has explained', 2, { data: failure('E1') }, undefined],
  ['a code that it leaves to the app', 1, { data: failure('E1') }, 'Oops &lt;b&gt;'],
  ['a code without a text', 1, { data: failure('E1', {}) }, 'An error occured while launching the game (E1).'],
  ['a name that every record has', 2, { data: failure('constructor') }, undefined],
])('%s in phase %i ends the game', (_name, phase, error, text) => {
  const { receiveMessage, popups, closed } = start(phase);
  receiveMessage({ message: 'error', ...error });
  expect(popups.map((popup) => 'data' in popup && String((popup.data as { body: unknown }).body))).toEqual(
    text === undefined ? [] : [text],
  );
  expect(closed).toHaveBeenCalledTimes(text === undefined ? 1 : 0);
});

it('a payment that was refused leads to where money is added', () => {
  const { receiveMessage, popups } = start();
  // The refusal is recognised from JSON inside the message text, not from the error code, which is
  // unknown here.
  receiveMessage({ message: 'error', data: failure('E1', '{"code":"PAYMENT_ERROR"}') });
  expect(popups).toMatchObject([
    { popupClass: 'addPaymentSource', createElTemplateParams: { paymentPageLink: '#player/depositAmount' } },
  ]);
});

it('in a venue the app places what the game asks for, once its terminal can be reached', async () => {
  const { receiveMessage, manager, popups } = start();
  const wager = { wagerType: 'BUY', amount: 100 } as never;
  receiveMessage({ message: 'placeWager', wager: { wagerType: 'TRY' } as never });
  // Needs no waiting: an async method runs at once up to its first `await`, and a try is placed
  // before that.
  expect(manager.placeTryWager).toHaveBeenCalledOnce();
  receiveMessage({ message: 'placeWager', wager });
  await vi.waitFor(() => expect(manager.prepareShoppingCartAndDoBuyWagerPurchase).toHaveBeenCalledWith(wager));
  manager.initializeProtocol.mockRejectedValueOnce(new Error('off'));
  receiveMessage({ message: 'placeWager', wager });
  await vi.waitFor(() => expect(popups).toMatchObject([{ data: { body: common.cannotEnableBle } }]));
  // Still one call, from the first wager: the second ended when the terminal could not be reached.
  expect(manager.prepareShoppingCartAndDoBuyWagerPurchase).toHaveBeenCalledOnce();
});

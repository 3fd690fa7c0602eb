/*
 * Builds the gifts' page and the cards that fill it. MainTmpl draws a row of placeholders for
 * received and one for sent gifts; the card templates, or the ones that say there are none, give
 * the list items for such a row. Both kinds of card take their wording from one table by the
 * gift's state, through textsOf, and lay it out with GiftFactsTmpl.
 */
import type { GavrelVoucher, GiftState } from 'site/externalServices/qb/js/models/GavrelVoucherModel';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { GiftFactsTmpl, giftAmount } from './GiftFactsTmpl';

interface StateTexts {
  label: string;
  received: string;
  sent?: string;
}

/**
 * ACTIVE and NOT_PAID share this object, so a change of wording here shows in both.
 */
const waiting = { label: common.pending, received: common.gavrelReceived, sent: common.sent };

/**
 * The Record half makes the compiler demand an entry for each GiftState; the Partial half allows a
 * lookup by any string, with undefined as a possible result that textsOf has to handle.
 */
const texts: Partial<Record<string, StateTexts>> & Record<GiftState, StateTexts> = {
  VALIDATED: { label: common.accepted, received: common.gavrelReceived, sent: common.accepted },
  ACTIVE: waiting,
  NOT_PAID: waiting,
  CONFIRMED: { label: common.confirmed, received: common.gavrelConfirmed },
  DELETED: { label: common.rejected, received: common.gavrelRejected, sent: common.rejected },
  CANCELLED: { label: common.cancelled, received: common.gavrelCancelled, sent: common.cancelled },
  EXPIRED: { label: common.expired, received: common.gavrelExpired, sent: common.expired },
};

/** The platform's own word for a state that is new to the app. */
const textsOf = (state: string | null): StateTexts => {
  // PARTLY_USED, for example, has no entry and is shown as "PARTLY USED" in all three texts. A
  // null state ends as empty texts, not as an error.
  const word = state?.replaceAll('_', ' ') ?? '';
  return texts[state ?? ''] ?? { label: word, received: word, sent: word };
};

const Amount = (gift: GavrelVoucher) => html`
  <p class="gift__amount"><span>${common.gavrelAmount}:</span> <b>${giftAmount(gift)}</b></p>`;

export const ReceivedGiftTmpl = (gift: GavrelVoucher) => {
  const { label, received } = textsOf(gift.state);
  // Decides whether the answer buttons are there. ACTIVE has the same wording as NOT_PAID but gets
  // no buttons, so the label alone does not tell whether a gift can be answered.
  const isOpen = gift.state === 'NOT_PAID' || gift.state === 'CONFIRMED';
  return html`
    <li class="card gift">
      <div class="card__head">
        ${Amount(gift)}
        <span class="pill ${gift.state === 'VALIDATED' ? 'pill--good' : 'pill--brand'}">${label}</span>
      </div>
      ${GiftFactsTmpl([
        [common.status, received],
        [common.offeredBy, gift.gift.creator],
      ])}
      ${
        isOpen &&
        html`
          <div class="gift__answers">
            <button type="button" class="btn btn--text btn--small" data-qb-selector="rejectGift" data-code="${gift.code}">${common.rejectGift}</button>
            <button type="button" class="btn btn--light btn--small" data-qb-selector="acceptGift" data-code="${gift.code}">${common.acceptGift}</button>
          </div>`
      }
    </li>`;
};

export const SentGiftTmpl = (gift: GavrelVoucher) => {
  // The receiver is shown by one contact only: the email wins, and the || lets an empty email, not
  // just a null one, fall through to the phone number.
  const { email, phoneNumber } = gift.giftReceiver;
  return html`
    <li class="card gift">
      ${Amount(gift)}
      ${GiftFactsTmpl([
        [common.gavrelOfferedTo, email || phoneNumber || ''],
        [common.dateSent, commonutils.formatDate(gift.issueTime, 'MM/DD/YYYY')],
        [common.status, textsOf(gift.state).sent],
      ])}
      <button type="button" class="btn btn--light btn--small" data-qb-selector="sendAnotherGift" data-code="${gift.code}">${common.sendAnotherGift}</button>
    </li>`;
};

const NoGiftTmpl = (text: string) => html`<li class="card gift"><p class="card__text">${t(text)}</p></li>`;
export const NoReceivedGiftTmpl = () => NoGiftTmpl(common.youDontHaveReceivedGift);
export const NoSentGiftTmpl = () => NoGiftTmpl(common.youDontHaveSentGift);

/**
 * The name becomes data-qb, which is what sets the two lists apart in the page, while the title
 * serves both as heading and as the list's accessible name.
 */
const Row = (name: string, title: string) => html`
  <section>
    <h2 class="section-head section-head__title">${title}</h2>
    <ul class="strip gifts" tabindex="0" aria-label="${title}" data-qb="${name}">
      <li class="skeleton gift" aria-busy="true"></li>
      <li class="skeleton gift" aria-busy="true"></li>
    </ul>
  </section>`;

/** With the shape of the gifts while they are read. */
export const MainTmpl = () => html`
  <div class="page">
    <h1 class="page__title">${common.gavrels}</h1>
    <div class="gift-ways">
      <a class="btn btn--primary" href="#gavrels/send">${icon('gift')}${common.sendGift}</a>
      <a class="btn btn--light" href="#gavrels/enterGiftCode">${t(common.enterGavrelCode)}</a>
    </div>
    ${Row('received', common.receivedGavrels)}
    ${Row('sent', common.sentGavrels)}
  </div>`;

/*
 * Builds the screens for entering a ticket by hand. The popup opens on the question of the
 * ticket's kind, inside the element marked `screen`; the other exported templates supply the form
 * for a game number, or a pair of forms for one kind of ticket. Which fields a form has comes from
 * the `TicketForms` passed in, and the length of each from `ticketFields`.
 */
import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { image } from 'site/skin/images';
import { type TicketField, ticketFields } from '../js/ticketFields';
import type { TicketForm, TicketForms } from '../js/ticketForms';
import { TicketKindTmpl } from './TicketKindTmpl';
import 'site/skin/ticket-check.css';

export const BarcodeScannerManualPopupTmpl = () => html`
  <div class="ticket-check">
    <h2 class="popup__title">Manually Enter Ticket</h2>
    <div class="ticket-check__screen" data-qb-selector="screen">${TicketKindTmpl({ question: common.barcodeScannerTipManual })}</div>
  </div>`;

const Picture = (name: string) => html`<img class="ticket-check__picture" src="${image(name)}" alt="">`;

/** Belongs to the form whose fields pass. */
const SubmitButton = (text: string) => html`
  <div class="ticket-check__submit">
    <button type="submit" class="btn btn--primary btn--block" disabled>${text}</button>
  </div>`;

/** The game tells which numbers its tickets bear. */
export const GameNumberTmpl = () => html`
  ${Picture('scratcher-number')}
  <form class="ticket-form" id="instantFormOne" name="instantFormOne" autocomplete="off" novalidate>
    <h3 class="ticket-form__title">${common.winningNumbersCheckTicket}</h3>
    <label class="input-group__hint" for="ticketNumberDigits">${common.instantOneHint}</label>
    <div class="input-group">
      <input class="input-group__field ticket-form__field" id="ticketNumberDigits" name="ticketNumberDigits" data-length="3" data-validation-symbols="true" ${numeric}>
    </div>
  </form>
  ${SubmitButton(common.continue)}`;

/**
 * Both forms share the one button after them. It stands outside either form and starts disabled,
 * so script has to enable it and tie it to a form before it can submit anything.
 */
export const TicketFormsTmpl = ({ kind, picture, check, club }: TicketForms) => {
  const FormTmpl = kind === 'draw' ? DrawTicketForm : ScratcherForm;
  return html`
    ${Picture(picture)}
    ${FormTmpl(check, common.winningNumbersCheckTicket)}
    <p class="ticket-check__or">OR</p>
    ${FormTmpl(club, common.enterPlayerClub)}
    ${SubmitButton(common.submit)}`;
};

/**
 * `GameNumberTmpl` above uses this constant too, which works because templates run only after the
 * module has loaded. Calling one during loading would throw.
 */
const numeric = html`type="text" inputmode="numeric" autocomplete="off" autocorrect="off" spellcheck="false"`;
const anyText = html`type="text" autocapitalize="characters" autocomplete="off" autocorrect="off" spellcheck="false"`;

const Form = (name: string, title: string, fields: Markup) => html`
  <form class="ticket-form" id="${name}" name="${name}" autocomplete="off" novalidate>
    <fieldset class="ticket-form__fields" aria-label="${title}">
      <h3 class="ticket-form__title">${title}</h3>
      ${fields}
    </fieldset>
  </form>`;

/**
 * `playerClubDraw` is the one field that takes any text, so it gets no `data-length`. The others
 * ask for a numeric keypad: a length of 4 gives both `data-length="4"` and the class
 * `ticket-form__part--4`.
 */
const Field = (name: TicketField, label: string) => {
  const isText = name === 'playerClubDraw';
  const [length] = ticketFields[name];
  return html`
    <div class="input-group ticket-form__part ticket-form__part--${length}">
      <input class="input-group__field ticket-form__field" name="${name}" aria-label="${label}" ${!isText && html`data-length="${length}"`} ${isText ? anyText : numeric}>
    </div>`;
};

/**
 * The form's title doubles as the accessible label of each field, as the fields show no label of
 * their own.
 */
const DrawTicketForm = ({ name, fields }: TicketForm, title: string) =>
  Form(name, title, html`${fields.map((field) => Field(field, title))}`);

/**
 * The order of `fields` matters: the last one is the validation number, and those before it make
 * up the ticket number. Four fields split into three, whose labels are numbered 1 to 3, and one.
 */
const ScratcherForm = ({ name, fields }: TicketForm, title: string) => {
  const ticketNumber = fields.slice(0, -1);
  const validationNumber = fields.slice(-1);
  return Form(
    name,
    title,
    html`
      <p class="input-group__hint">${common.checkMyTicketSubText}</p>
      <div class="ticket-form__row">
        ${ticketNumber.map((field, index) => Field(field, `${common.checkMyTicketSubText} ${index + 1}`))}
      </div>
      <p class="input-group__hint">${common.checkMyTicketSecondSubText}</p>
      ${validationNumber.map((field) => Field(field, common.checkMyTicketSecondSubText))}`,
  );
};

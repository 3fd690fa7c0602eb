/*
 * Leads through the screens of one popup: a choice of ticket kind, for scratchers a game number,
 * then a screen with a form for checking the ticket and one for the players club. The game number
 * decides which set of fields a scratcher gets. While typing, full fields pass the focus on and
 * the form that passes validation takes over the shared submit button. On submit the fields are
 * joined into one code, which goes to checkTicket or enterPlayersClub.
 */
import $ from 'jquery';
import { setHtml } from 'site/js/utils/common/dom';
import type { Markup } from 'site/js/utils/common/html';
import { BasePopupView } from 'site/js/views/BasePopupView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { FormWidget } from 'site/js/widgets/FormWidget';
import { checkTicket, enterPlayersClub, type TicketCode } from '../js/checkTicket';
import { drawTicket, newScratcher, oldScratcher, type TicketForm, type TicketForms } from '../js/ticketForms';
import { ticketValidator } from '../js/ticketValidator';
import {
  BarcodeScannerManualPopupTmpl,
  GameNumberTmpl,
  TicketFormsTmpl,
} from '../templates/BarcodeScannerManualPopupTmpl';
import { scanTicketValidator } from './scanTicketValidator';

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    manualTicketEntry: PopupOptions;
  }
}

/** From and up to these games the tickets bear the new numbers. */
const newGames = { first: 89, last: 770 };

/** Has a paper ticket checked by the numbers on it, or entered into the players club. */
export class BarcodeScannerManualPopupView extends BasePopupView {
  override popupType = 'ticket-scanner';

  override events() {
    return {
      'click [data-qb-selector="selection"]': this.selection,
      'input [data-length]': this.shiftFocus,
      'input form': this.judge,
    };
  }

  override getTemplate() {
    return BarcodeScannerManualPopupTmpl();
  }

  override open() {
    // The cid in the event name lets this handler be taken off the document without touching those
    // of other views.
    super.open();
    // The phone leaves the page scrolled when its keyboard goes.
    $(document).on(`focusout.${this.cid}`, () => window.scrollTo(0, 0));
  }

  selection({ currentTarget }: ViewEvent) {
    if ((currentTarget as HTMLButtonElement).value === 'scratchers') this.#askForGame();
    else this.#askForNumbers(drawTicket);
  }

  /** Leads on from a field that is full. */
  shiftFocus({ currentTarget }: ViewEvent) {
    const field = currentTarget as HTMLInputElement;
    // Only the exact length moves the focus on, so a field that is part full or too long keeps it.
    if (field.value.length !== Number(field.dataset.length)) return;
    const fields = $(field).closest('form').find('input');
    field.blur();
    // After the last field eq finds nothing, and the trigger has no effect.
    fields.eq(fields.index(field) + 1).trigger('focus');
  }

  /** One form is enough: while it passes, the other takes nothing. */
  judge({ currentTarget: form }: ViewEvent) {
    const isValid = $(form).valid();
    // The button is tied to a form by its form attribute, so it submits whichever form was judged
    // valid last and none while the edited one is invalid.
    this.$('[type="submit"]')
      .prop('disabled', !isValid)
      .attr('form', isValid ? form.id : '');
    const other = this.$('form').not(form);
    // On the game number screen there is no second form, and validate has nothing to work on.
    if (isValid && other.length) other.validate().resetForm();
    // Runs in both directions: an edit that makes this form invalid opens the other again.
    other.children('fieldset').prop('disabled', isValid);
  }

  #askForGame() {
    this.#show(GameNumberTmpl());
    new FormWidget(this.$('form'), {
      ...scanTicketValidator(),
      send: async () => this.goTosecondForm(String(this.$('#ticketNumberDigits').val()).trim()),
      onFailure: (error) => this.showError(error),
    });
  }

  goTosecondForm(digits: string) {
    const game = Number(digits);
    // Both limits belong to the new numbers: 89 and 770 give newScratcher, 88 and 771
    // oldScratcher.
    this.#askForNumbers(game >= newGames.first && game <= newGames.last ? newScratcher : oldScratcher);
    // The text is carried over instead of the number, since 088 would turn into 88.
    this.$('input').first().val(digits);
  }

  /**
   * The screen has to be in place first, because #take looks up each form by its id.
   */
  #askForNumbers(forms: TicketForms) {
    this.#show(TicketFormsTmpl(forms));
    this.#take(forms, forms.check, checkTicket);
    this.#take(forms, forms.club, enterPlayersClub);
  }

  #show(screen: Markup) {
    setHtml(this.$('[data-qb-selector="screen"]'), screen);
    // A heading takes focus from a script only with a tabindex; -1 keeps it out of the tab order.
    this.$('h3').first().attr('tabindex', -1).trigger('focus');
    this.$el.closest('[data-qb="popupHeight"]').scrollTop(0);
  }

  #take({ kind, mode }: TicketForms, { name, fields, codeOf }: TicketForm, use: (ticket: TicketCode) => unknown) {
    const numberIn = (field: string) => String(this.$(`[name="${field}"]`).val()).trim();
    new FormWidget(this.$(`#${name}`), {
      ...ticketValidator(),
      send: async () => {
        // The order of fields is the order of the digits in the code; codeOf, where a form has
        // one, reshapes the joined text.
        const numbers = fields.map(numberIn).join('');
        await use({ code: codeOf?.(numbers) ?? numbers, kind, mode });
      },
      onFailure: (error) => this.showError(error),
    });
  }
}

import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { SecondChancePopupTmpl } from '../templates/SecondChancePopupTmpl';

interface SecondChanceOptions extends PopupOptions {
  onEnter(): void;
  onDelete(): void;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    ticketSecondChance: SecondChanceOptions;
  }
}

/** Offers second chance in place of the deleting of a ticket. It stays until an alert tells what has come of the choice. */
export class SecondChancePopupView extends BasePopupView<SecondChanceOptions> {
  override popupType = 'centered';

  override events() {
    return {
      'click [data-qb-selector="playForSecondChance"]': () => this.#choose(this.options.onEnter),
      'click [data-qb-selector="deleteTicket"]': () => this.#choose(this.options.onDelete),
    };
  }

  override getTemplate() {
    return SecondChancePopupTmpl();
  }

  #choose(action: () => void) {
    this.disableButton(this.$('.btn'));
    action();
  }
}

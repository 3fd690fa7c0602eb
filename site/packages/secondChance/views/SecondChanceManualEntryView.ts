/*
 * Shows a form with one or more code fields and sends what they hold. The fields belong to a
 * widget that is made when the form is filled; adding a field and sending both go through it.
 * Typing switches the submit button on and off, and a send that succeeds opens the results.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { inBackground } from 'site/js/utils/common/inBackground';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { FormPageView } from 'site/js/views/FormPageView';
import { CodeFieldsWidget } from 'site/js/widgets/CodeFieldsWidget';
import { common } from 'site/nls/i18n';
import { SecondChanceManualEntryTmpl } from '../templates/SecondChanceManualEntryTmpl';
import { showResults, submitTickets } from '../utils/submitTickets';
import { ticketNumberTip } from '../utils/ticketNumberTip';

/**
 * Counted in characters as typed, spaces included.
 */
const shortestCode = 3;

/** Where a player types the codes of tickets, one or many. */
export class SecondChanceManualEntryView extends FormPageView {
  #codes?: CodeFieldsWidget;

  override events() {
    return {
      'input [name="code"]': this.armSubmit,
      'click [data-qb-selector="addTicket"]': this.addTicket,
      'click [data-qb-selector="showTicketNumberTip"]': () =>
        inBackground('SecondChanceManualEntryView', this.showTip()),
    };
  }

  handlePageChange() {
    return this.changePage();
  }

  override render(): this {
    this.renderPanels({ backUrl: '#secondChance' });
    return super.render();
  }

  override getTemplate() {
    return SecondChanceManualEntryTmpl();
  }

  override formOptions() {
    return {};
  }

  override fill() {
    const el = this.el.querySelector<HTMLElement>('[data-qb="codes"]');
    // Without the element no widget is made; addTicket then shows its alert and send passes on an
    // empty list.
    if (!el) return;
    this.#codes = new CodeFieldsWidget({
      el,
      fieldOf: (number) => ({
        label: number === 1 ? common.ticketNumber : `${common.ticketNumber} ${number}`,
        placeholder: common.ticketCodeInputPlaceholder,
      }),
      max: mobileconfig.secondChanceMaxTickets,
    });
  }

  armSubmit({ currentTarget }: ViewEvent) {
    // Looks only at the field that was just typed in: "AB" has length 2 and disables the button,
    // "12345" enables it, whatever the other fields hold.
    const { length } = (currentTarget as HTMLInputElement).value;
    this.$('[type="submit"]').prop('disabled', length < shortestCode);
  }

  addTicket() {
    // A falsy answer from the widget means that no field was added.
    if (!this.#codes?.addField()) this.showAlert(common.maximumNumberOfTicketsAlert, common.secondChance);
  }

  async showTip() {
    const reading = ticketNumberTip(mobileconfig.cms.endPoints.secondChanceTooltip);
    // The text is awaited before publish is called, so a failed reading opens no popup and its
    // error goes to the caller.
    messagebus.publish(EVENTS.OPEN_TOOL_TIP_POPUP, await this.during(reading));
  }

  /** The fields keep what was typed. */
  override async send() {
    const tickets = await submitTickets(this.#codes?.codes ?? []);
    // Reached only when the sending succeeded. The callback has nothing to do, as the form is
    // still there with its fields.
    showResults(tickets, () => undefined);
  }
}

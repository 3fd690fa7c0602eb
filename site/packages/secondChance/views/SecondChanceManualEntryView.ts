import { mobileconfig } from 'site/config/MobileConfig';
import { html } from 'site/js/utils/common/html';
import { inBackground } from 'site/js/utils/common/inBackground';
import { quietly } from 'site/js/utils/loader/Loader';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { FormPageView } from 'site/js/views/FormPageView';
import { CodeFieldsWidget } from 'site/js/widgets/CodeFieldsWidget';
import { common } from 'site/nls/i18n';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import { image } from 'site/skin/images';
import { SecondChanceManualEntryTmpl } from '../templates/SecondChanceManualEntryTmpl';
import { showResults, submitTickets } from '../utils/submitTickets';

const shortestCode = 3;

/** Where a player types the codes of tickets, one or many. */
export class SecondChanceManualEntryView extends FormPageView {
  #codes?: CodeFieldsWidget;

  override events() {
    return {
      'input [name="code"]': this.armSubmit,
      'click [data-qb-selector="addTicket"]': this.addTicket,
      'click [data-qb-selector="showTicketNumberTip"]': () =>
        inBackground('SecondChanceManualEntryView', this.showTicketNumberTip()),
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
    if (!el) return;
    this.#codes = new CodeFieldsWidget({
      el,
      fieldOf: () => ({ label: common.ticketNumber, placeholder: common.ticketCodeInputPlaceholder }),
      max: mobileconfig.secondChanceMaxTickets,
    });
  }

  armSubmit({ currentTarget }: ViewEvent) {
    const { length } = (currentTarget as HTMLInputElement).value;
    this.$('[type="submit"]').prop('disabled', length < shortestCode);
  }

  addTicket() {
    if (!this.#codes?.addField()) this.showAlert(common.maximumNumberOfTicketsAlert, common.secondChance);
  }

  async showTicketNumberTip() {
    const { secondChanceTooltip } = mobileconfig.cms.endPoints;
    const reading = quietly(() =>
      externalcontentmanager.getContent<{ contentText: string; image: string }>(secondChanceTooltip),
    );
    const [tip] = await this.during(reading);
    if (!tip) return;
    messagebus.publish(EVENTS.OPEN_TOOL_TIP_POPUP, {
      tipTitle: common.whereToFindTicketNumber,
      tipInfo: `${tip.contentText}${html`<img src="${image(tip.image)}" alt="">`}`,
    });
  }

  /** The fields keep what was typed. */
  override async send() {
    const tickets = await submitTickets(this.#codes?.codes ?? []);
    showResults(tickets, () => undefined);
  }
}

import $ from 'jquery';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { setHtml } from 'site/js/utils/common/dom';
import type { Markup } from 'site/js/utils/common/html';
import { stateChoices, stateName } from 'site/js/utils/common/states';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { ask } from 'site/js/utils/messages/ask';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { session } from 'site/js/utils/session/Session';
import { whilePlayerStays } from 'site/js/utils/session/whilePlayerStays';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { FormPageView } from 'site/js/views/FormPageView';
import { common } from 'site/nls/i18n';
import { endFlow, reportFailure } from '../js/endFlow';
import { type Flow, routeOf, type Step } from '../js/Flow';
import { entriesOf } from '../js/licenseEntries';
import type { RegistrationData } from '../js/RegistrationData';
import { RegistrationStateManager, termsPage, type Walk } from '../js/RegistrationStateManager';
import { registerValidator } from '../js/registerValidator';
import { showTerms } from '../js/showTerms';
import { RegisterPageTmpl } from '../templates/RegisterPageTmpl';

export interface Visit {
  flow: Flow;
  step: Step;
  walk: Walk;
}

const checkDelay = 200;
const stateButtons = '#state, #billing_state';

/** A page of a flow: it shows what was entered there before, and keeps what is entered now. Several flows may share it. */
export abstract class RegisterView extends FormPageView {
  override bodyClass = 'header-no-userbar';
  protected visit!: Visit;
  /** The page's place among the signs of progress, from 1; without one it shows none. */
  place?: number;
  buttonLabel = common.next;
  protected isReady = true;

  abstract getHeading(): string;
  abstract getFields(): Markup;

  override events(): Record<string, (event: ViewEvent) => unknown> {
    return {
      'change form': this.keepEntries,
      'click #scanId': this.scanId,
      [`click ${stateButtons}`]: this.selectState,
      'click [data-qb-selector="info-tooltip"]': this.showTooltip,
      'click [data-qb-selector="showTCsPopup"]': () => showTerms(),
      'click [data-qb-selector="tryAgain"]': () => this.handlePageChange(this.visit),
    };
  }

  /** What the page cannot ask without. */
  load?(): Promise<unknown> | undefined;

  async handlePageChange(visit: Visit): Promise<void> {
    this.visit = visit;
    const opener = mobileapp.callbacks.prev?.route;
    if (opener !== termsPage && !opener?.startsWith(visit.flow.route)) visit.walk.backUrl ??= opener;
    const loading = this.load?.();
    this.isReady = !loading;
    const inPlace = this.changePage();
    if (loading) {
      try {
        await this.during(loading);
        this.isReady = true;
        this.render();
      } catch (error) {
        this.onLoadFailed(error);
      }
    }
    await inPlace;
  }

  /** The page says so, and offers another try. */
  onLoadFailed(error: unknown) {
    setHtml(this.$('[data-qb-selector="waiting"]'), FailedTmpl(UserError.textOf(error)));
  }

  get entries(): RegistrationData {
    return this.visit.walk.entries;
  }

  /** The page before this one; before the first, where the player came from. */
  get backUrl() {
    const { flow, step, walk } = this.visit;
    const previous = flow.steps[flow.steps.indexOf(step) - 1];
    return previous ? routeOf(flow, previous) : (walk.backUrl ?? flow.backUrl ?? '#');
  }

  override render() {
    this.#renderHeader();
    if (!this.isReady) return this.renderTemplate(this.getTemplate());
    super.render();
    this.#checkFilled();
    return this;
  }

  override getTemplate() {
    const { flow } = this.visit;
    return RegisterPageTmpl({
      title: flow.title,
      heading: this.getHeading(),
      place: this.place,
      firstPlace: flow.isUpgrade ? 2 : 1,
      gender: this.entries.gender,
      fields: this.isReady && this.getFields(),
      buttonLabel: this.buttonLabel,
    });
  }

  override formOptions(): ReturnType<FormPageView['formOptions']> {
    const { ending } = this.visit.step;
    return {
      ...registerValidator(),
      showsWhetherValid: true,
      onInvalid: ending?.isReported ? reportFailure : undefined,
    };
  }

  /** Puts in what was entered before. */
  override fill() {
    const entries = this.entries as Record<string, unknown>;
    for (const field of this.el.querySelectorAll<HTMLInputElement>('form [name]')) {
      const value = entries[field.name];
      if (field.type === 'radio' || field.type === 'checkbox') {
        if (value !== undefined) field.checked = field.value === value;
      } else if (value) {
        field.value = String(value);
      }
    }
    this.showStates();
  }

  showStates() {
    for (const button of this.$(stateButtons)) {
      const state = String($(button).siblings('input').val());
      // The bills go to the state where the player lives, until another one is chosen.
      $(button).text(stateName(state || this.entries.state));
    }
  }

  /** Blanks around an entry are nobody's intention. */
  keepEntries() {
    const form = this.$('form')[0] as HTMLFormElement;
    for (const [name, value] of new FormData(form)) Object.assign(this.entries, { [name]: String(value).trim() });
  }

  /** Ends the flow, or leads on to its next page. */
  override async send() {
    this.keepEntries();
    const { flow, step, walk } = this.visit;
    if (step.ending) {
      const { prepare } = flow;
      // What the platform knows of the player may have changed since the flow began.
      if (prepare && !walk.isSent) await whilePlayerStays(() => prepare(walk.entries));
      return endFlow(step.ending, walk);
    }
    const next = flow.steps[flow.steps.indexOf(step) + 1];
    if (next) this.redirect(routeOf(flow, next));
  }

  /** Not when the session has ended with it: the player is told that already. */
  override onFailure(error: unknown) {
    if (!this.visit.flow.isUpgrade || session.isAuthenticated()) super.onFailure(error);
  }

  async selectState({ currentTarget }: ViewEvent) {
    const field = $(currentTarget).siblings('input');
    const value = stateName(String(field.val()));
    const state = await this.during(ask('choice', { title: common.selectState, choices: stateChoices(), value }));
    if (!state) return;
    field.val(state);
    this.keepEntries();
    this.showStates();
  }

  showTooltip({ currentTarget }: ViewEvent) {
    const { title: header, body } = currentTarget.dataset;
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'infoTooltip', data: { header, body } });
  }

  /** Fills the flow's entries from the barcode of a driver's licence. */
  async scanId() {
    const license = await this.during(ask('identityScanner', {}));
    if (!license) return;
    this.keepEntries();
    Object.assign(this.entries, entriesOf(license));
    this.$('#dobMM, #dobDD, #dobYYYY').val('');
    this.fill();
    this.$('#scanId').addClass('scan-driving-license');
    this.$('form').trigger('input');
    this.#checkFilled();
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'scannedIdentity', createElTemplateParams: { data: license } });
  }

  #renderHeader() {
    // Another page's way back would lead out of the flow.
    navmanager.backButtonUrl = undefined;
    this.renderPanels({
      backUrl: this.backUrl,
      hideShoppingCartButton: true,
      hideUserbar: true,
      headerFlowCancel: () => {
        RegistrationStateManager.resetAll();
        this.redirect('#');
      },
    });
  }

  /** Who comes back sees at once how the entries stand. */
  #checkFilled() {
    const form = this.$('form')[0];
    setTimeout(() => {
      if (!form?.isConnected) return;
      const filled = this.$('input.input-group__field').filter((_, field) => $(field).val() !== '');
      if (filled.length) filled.valid();
    }, checkDelay);
  }
}

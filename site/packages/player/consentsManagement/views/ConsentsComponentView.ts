import { mobileconfig } from 'site/config/MobileConfig';
import { type ConsentModel, consentLanguage } from 'site/externalServices/qb/js/models/ConsentModel';
import { ConsentsCollection } from 'site/externalServices/qb/js/models/ConsentsCollection';
import { ConsentsServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/consents/ConsentsServiceManager';
import { elementFrom } from 'site/js/utils/common/dom';
import { ask } from 'site/js/utils/messages/ask';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { BaseSubView } from 'site/js/views/BaseSubView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { bodyOf, ConsentsComponentTmpl, ConsentTmpl } from '../templates/ConsentsComponentTmpl';

interface ConsentsOptions {
  /** Every change is saved at once; else the host reads the choices with `serializeConsents`. */
  updateConsents?: boolean;
  /** After each save, with the reason where it has failed. */
  onUpdateConsent?: (failure?: unknown) => void;
}

const tell = (tipTitle: string, tipInfo: string) =>
  messagebus.publish(EVENTS.OPEN_TOOL_TIP_POPUP, { tipTitle, tipInfo });

/** A switch for everything that the lottery asks the player to allow. The host puts `el` on its page, and draws it then. */
export class ConsentsComponentView extends BaseSubView {
  consents = new ConsentsCollection();
  /** The next change explains first that it can be taken back. */
  showConsentTooltip = false;
  readonly #options: ConsentsOptions;

  constructor(options: ConsentsOptions = {}) {
    super();
    this.#options = options;
  }

  override events() {
    return {
      'change [role="switch"]': this.switchConsent,
      'click [data-qb="showDetails"]': this.showDetails,
      'click [data-qb="updateConsent"]': this.updateConsent,
      'click [data-qb="whyUpdate"]': this.explainUpdate,
    };
  }

  /** What can be allowed, for who has no account yet. */
  async getConsents() {
    this.consents = await ConsentsServiceManager.getConsents();
  }

  /** With what the player has answered. */
  async getPlayerConsents() {
    const isLight = session.hasRegistrationLevelName(mobileconfig.registrationLevels.LIGHT);
    this.consents = await ConsentsServiceManager.getPlayerFullConsents(isLight);
    return this.consents;
  }

  override render(): this {
    this.renderTemplate(ConsentsComponentTmpl(this.#offered));
    // The page around it may have been drawn anew.
    return this.delegateEvents();
  }

  serializeConsents() {
    return this.#offered.map((consent) => ({
      id: consent.get('id'),
      enabled: this.#row(consent).find('[role="switch"]').is(':checked'),
      version: consent.getLatestVersion().version ?? '',
      language: consentLanguage,
    }));
  }

  async switchConsent({ currentTarget }: ViewEvent) {
    if (this.showConsentTooltip) {
      this.showConsentTooltip = false;
      tell(common.gdpr.consentsAndAlertsTipTitle, common.gdpr.consentsAndAlertsTipBody);
    }
    if (this.#options.updateConsents) {
      await this.#save(this.#consentAt(currentTarget), (currentTarget as HTMLInputElement).checked);
    }
  }

  showDetails({ currentTarget }: ViewEvent) {
    const consent = this.#consentAt(currentTarget);
    const wording = consent?.isPublic() ? consent.getLatestVersion() : consent?.getCurrentVersion();
    tell(consent?.get('name') ?? '', bodyOf(wording));
  }

  async updateConsent({ currentTarget }: ViewEvent) {
    await this.#save(this.#consentAt(currentTarget), true);
  }

  async explainUpdate({ currentTarget }: ViewEvent) {
    const consent = this.#consentAt(currentTarget);
    if (consent && (await ask('updateConsent', { consent }))) await this.#save(consent, true);
  }

  get #offered() {
    return this.consents.models.filter((consent) => consent.get('enabled'));
  }

  #consentAt(element: HTMLElement) {
    return this.consents.get(element.closest<HTMLElement>('[data-consent]')?.dataset.consent ?? '');
  }

  #row(consent: ConsentModel) {
    return this.$(`[data-consent="${CSS.escape(consent.get('id'))}"]`);
  }

  /** The switch goes back when the platform refuses. */
  async #save(consent: ConsentModel | undefined, isGiven: boolean) {
    const answer = consent?.get('playerConsent');
    if (!consent || !answer) return;
    this.#row(consent).prop('inert', true);
    let failure: unknown;
    try {
      const saved = isGiven
        ? await ConsentsServiceManager.acceptConsent(answer)
        : await ConsentsServiceManager.withdrawConsent(answer);
      consent.set('playerConsent', saved.attributes);
    } catch (error) {
      failure = error;
    }
    this.#row(consent).replaceWith(elementFrom(ConsentTmpl(consent)));
    this.#row(consent).find('[role="switch"]').trigger('focus');
    this.#options.onUpdateConsent?.(failure);
  }
}

import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

/** In the place of what a light player cannot change. */
export const UpgradeHintTmpl = () => html`
  <p class="card__text">${common.lightRegistration.insufficientRegistrationLevel} <a href="#player/newUpgrade">${common.upgradeAccount}</a></p>`;

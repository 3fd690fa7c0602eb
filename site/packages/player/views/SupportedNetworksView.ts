/*
 * Draws one static page from the localized texts, with no request of its own. Its heading is there
 * for screen readers only.
 */
import { html } from 'site/js/utils/common/html';
import { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';

/** Whose networks tell where a phone is. */
export class SupportedNetworksView extends BaseView {
  override render() {
    this.renderPanels({ title: common.privacyPolicy, showNav: true, hideUserbar: true });
    return this.renderTemplate(html`
      <div class="page">
        <h1 class="sr-only">${common.supportedNetworks}</h1>
        <p class="card">${common.optin.supportedCarriers}</p>
      </div>`);
  }
}

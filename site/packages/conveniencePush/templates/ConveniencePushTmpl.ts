/*
 * Builds the page with the switch for pushes. An undefined state draws a placeholder, so that a
 * state not yet known does not look like off; true and false draw the switch. The view listens for
 * changes by the switch's name.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

const { pushNotifications, doYouWantToReceivePushNotifications } = common.conveniencePush;

/** Without a state while the platform is asked. */
export const ConveniencePushTmpl = (isEnabled?: boolean) => html`
  <div class="page">
    <h1 class="page__title">${pushNotifications}</h1>
    <section class="card">
      <p>${doYouWantToReceivePushNotifications}</p>
      ${
        isEnabled === undefined
          ? html`<span class="skeleton skeleton--title"></span>`
          : html`<label class="switch"><input type="checkbox" role="switch" name="subscriptionSwitch" data-qb-selector="subscriptionSwitch" ${isEnabled && 'checked'}> <span>${pushNotifications}</span></label>`
      }
    </section>
  </div>`;

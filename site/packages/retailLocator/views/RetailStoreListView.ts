/*
 * Lists the retailers held in the shared `mobileapp.models.retailer` and opens one of them on the
 * map page. A tap writes the shop's id into that same model and then changes the route, so the
 * choice travels in the model and not in the address.
 */
import { mobileapp } from 'site/js/bootstrap/namespace';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { BaseView } from 'site/js/views/BaseView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { RetailStoreListTmpl } from '../templates/RetailStoreListTmpl';

/** The shops of the last search, one below the other. */
export class RetailStoreListView extends BaseView {
  override bodyClass = 'header-no-userbar';

  override events() {
    return { 'click [data-store]': this.openStore };
  }

  handlePageChange() {
    return this.changePage();
  }

  override render() {
    this.renderPanels({ title: common.retailerLocator, backUrl: '#retailLocator/home' });
    return this.renderTemplate(RetailStoreListTmpl(mobileapp.models?.retailer));
  }

  openStore({ currentTarget }: ViewEvent) {
    const search = mobileapp.models?.retailer;
    // Without a network nothing is stored and the route stays; only the message goes out.
    if (!commonutils.hasNetworkAccess()) {
      messagebus.publish(EVENTS.NETWORK_NO_CONNECTION_MODE_ON);
    } else if (search) {
      // Set before the redirect, so that the id is there when the map page opens. The attribute is
      // text: "17" becomes 17.
      search.storeid = Number(currentTarget.dataset.store);
      this.redirect('#retailLocator/map');
    }
  }
}

import type { InboxNotification } from 'site/externalServices/qb/js/models/NotificationModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { openOutside } from 'site/js/utils/plugins/BrowserOverlayPlugin';
import { BaseView } from 'site/js/views/BaseView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { MessageDetailTmpl } from '../templates/MessageDetailTmpl';

const list = '#player/messages';
/** Links to the lottery's other app, which only a browser can follow. */
const otherApp = 'zopraapp';

/** One message, without its pictures and layout. */
export class MessageDetailView extends BaseView {
  #id = '';
  #tab = '';
  /** None while it is on its way; null when it cannot be read. */
  #message: Partial<InboxNotification> | null | undefined;

  override events() {
    return { 'click .message a': this.openLink, 'click [data-qb-selector="tryAgain"]': this.read };
  }

  async handlePageChange(id: string, tab: string) {
    this.#id = id;
    this.#tab = tab;
    this.#message = undefined;
    void this.changePage();
    await this.read();
  }

  override render() {
    this.renderPanels({ backUrl: `${list}/${this.#tab}`, hideShoppingCartButton: true, hideUserbar: true });
    return this.renderTemplate(MessageDetailTmpl(this.#message));
  }

  async read() {
    const reply = externalservicemanager.getNotification(this.#id).then(({ model }) => model.attributes);
    this.#message = await this.during(reply.catch(() => null));
    this.render();
  }

  /** Only web pages open, and over the app. */
  openLink(event: ViewEvent) {
    event.preventDefault();
    const url = event.currentTarget.getAttribute('href') ?? '';
    if (url.indexOf(otherApp) > 0) {
      this.showAlert(common.zopraLinksBrowserOnly, common.failureCallbackGenericTitle);
    } else if (/^https?:/i.test(url)) {
      openOutside(url, () => this.redirect(list));
    }
  }
}

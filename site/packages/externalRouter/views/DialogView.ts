import Backbone from 'backbone';
import $ from 'jquery';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { openOutside } from 'site/js/utils/plugins/BrowserOverlayPlugin';
import { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';
import { DialogTmpl } from 'site/packages/externalRouter/templates/DialogTmpl';

/** An address, or what opens the page outside. */
export type ExternalTarget = string | (() => void);

/** Asks before the player leaves for a page outside. It has no route of its own, so it goes back by running the current one. */
export class DialogView extends BaseView {
  redirectURL?: ExternalTarget;

  override events() {
    return { 'click #dialogConfirm': this.confirm, 'click #dialogBack': this.back };
  }

  override render(): this {
    this.route = undefined;
    this.renderTemplate(DialogTmpl());
    this.renderPanels({ title: common.attention, hideBackButton: true });
    // In place of the header's own answer, until the next page draws the header.
    $(document)
      .off('backbutton.header')
      .on('backbutton.header', () => this.back());
    return this;
  }

  confirm() {
    const target = this.redirectURL;
    if (!target) return;
    this.redirectURL = undefined;
    this.$('#dialogConfirm').prop('hidden', true);
    if (typeof target === 'function') target();
    else openOutside(target);
  }

  back() {
    mobileapp.direction = 'right';
    Backbone.history.loadUrl();
  }
}

import type { Markup } from 'site/js/utils/common/html';
import { BaseView } from 'site/js/views/BaseView';

/** One of the tools for testers. */
export abstract class DebugPageView extends BaseView {
  abstract getTemplate(): Markup;

  override render() {
    this.renderPanels({ showNav: true, hideShoppingCartButton: true });
    return this.renderTemplate(this.getTemplate());
  }

  /** To where the tool was opened; an address may have done that. */
  back() {
    if (window.history.length > 1) window.history.back();
    else this.redirect('#');
  }
}

/*
 * Gives the reset pages their common panels, without login or shopping cart, before drawing the
 * form.
 */
import { FormPageView } from 'site/js/views/FormPageView';

/** For who cannot sign in. */
export abstract class ResetPasswordView extends FormPageView {
  override bodyClass = 'header-no-userbar';

  override render() {
    this.renderPanels({ showNav: true, showLogin: false, showShoppingCart: false });
    return super.render();
  }
}

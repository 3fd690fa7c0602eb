/*
 * Runs a registration whose fields all stand on one page, with its own button label and way of
 * showing failures.
 */
import { mask } from 'site/js/utils/common/mask';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';
import { GdprLoginInfoTmpl } from '../../templates/newRegistration/GdprLoginInfoTmpl';
import { RegisterView } from '../RegisterView';

/** The whole registration on one page. */
export class GdprLoginInfoView extends RegisterView {
  override buttonLabel = common.completeRegistration;

  override getHeading() {
    return common.register;
  }

  override getFields() {
    return GdprLoginInfoTmpl();
  }

  override fill() {
    super.fill();
    // Put on after super.fill, so a kept number is already in the field.
    mask(this.$('#pnumber'), '000-000-0000');
  }

  /**
   * Shows the failure in an alert, without the session check that RegisterView makes for upgrades.
   */
  override onFailure(error: unknown) {
    this.showAlert(UserError.textOf(error));
  }
}

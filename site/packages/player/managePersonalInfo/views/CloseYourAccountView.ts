import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { BaseView } from 'site/js/views/BaseView';
import { CloseYourAccountTmpl } from '../templates/CloseYourAccountTmpl';

/** Tells whom to ask: the lottery's people close the account. */
export class CloseYourAccountView extends BaseView {
  override render() {
    navmanager.backButtonUrl = '#myAccount/myInfo';
    this.renderPanels({ backUrl: navmanager.backButtonUrl });
    return this.renderTemplate(CloseYourAccountTmpl());
  }
}

/*
 * Shows a question with two answers and reports either of them to the platform. Only then does the
 * app move on, to the personal data if the player wants to review them.
 */
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { ConfirmDialogTmpl } from 'site/js/templates/DialogTmpl';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { BasePopupView } from 'site/js/views/BasePopupView';
import { common } from 'site/nls/i18n';

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    dataAccuracy: PopupOptions;
  }
}

/** Asks whether the personal data is still right. Closing the popup is no answer. */
export class DataAccuracyPopupView extends BasePopupView {
  override popupType = 'centered';

  override events() {
    return {
      'click #confirmButton': () => this.answer('#myAccount/myInfo'),
      'click #cancelConfirmButton': () => this.answer(),
    };
  }

  /**
   * Review sits on the confirm button and Confirm on the cancel button, so the cancel button is
   * the one that says the data is right.
   */
  override getTemplate() {
    return ConfirmDialogTmpl({
      body: common.dataAccuracyWarning,
      confirmButtonLabel: common.Review,
      cancelButtonLabel: common.Confirm,
    });
  }

  /**
   * Closes first, so that the dialog does not wait for the platform. The redirect follows a
   * successful update; after a failure the player stays and sees the error.
   */
  async answer(next?: string) {
    this.close();
    try {
      await externalservicemanager.updateDataAccuracy();
      navutils.redirect(next);
    } catch (error) {
      this.showError(error);
    }
  }
}

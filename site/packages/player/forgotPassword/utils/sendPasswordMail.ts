import { ForgotPasswordModel } from 'site/externalServices/qb/js/models/ForgotPasswordModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';

/** Asks for the mail that leads to a new password. Who was asked a question gives its id with the answer. */
export const sendPasswordMail = (emailAddress: string, securityAnswer: { id?: string; answer?: string } = {}) =>
  externalservicemanager.forgotPasswordMail(
    new ForgotPasswordModel({ emailAddress, securityAnswer, forgottenCredentialType: 'PASSWORD' }),
  );

/** The player goes on from the mail. */
export const tellMailSent = () => {
  navutils.redirect('#');
  messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'info', data: { body: common.resetLinkSent } });
};

import { ForgotPasswordModel } from 'site/externalServices/qb/js/models/ForgotPasswordModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';
import { messages } from 'site/nls/messages';

/** The request went out, and the platform has given no reason that there is a text for. */
const mayBeSent = (error: unknown) =>
  error instanceof ServiceError &&
  !error.isRefusal &&
  error.message === messages['ERROR.KTS.Player.Security.ForgottenPassword'];

/** Asks for the mail that leads to a new password. Who was asked a question gives its id with the answer. */
export const sendPasswordMail = async (emailAddress: string, securityAnswer: { id?: string; answer?: string } = {}) => {
  try {
    await externalservicemanager.forgotPasswordMail(
      new ForgotPasswordModel({ emailAddress, securityAnswer, forgottenCredentialType: 'PASSWORD' }),
    );
  } catch (error) {
    throw mayBeSent(error) ? new UserError(common.resetLinkUnconfirmed) : error;
  }
};

/** The player goes on from the mail. */
export const tellMailSent = () => {
  navutils.redirect('#');
  messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'info', data: { body: common.resetLinkSent } });
};

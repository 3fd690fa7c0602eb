import { deployment } from 'deployment';
import $ from 'jquery';
import { ThreeStepCompletePaymentOptionModel } from 'site/externalServices/qb/js/models/ThreeStepCompletePaymentOptionModel';
import {
  type PaymentOptionRequest,
  ThreeStepInitPaymentOptionModel,
} from 'site/externalServices/qb/js/models/ThreeStepInitPaymentOptionModel';
import { ErrorMessagesHelper } from 'site/externalServices/qb/js/utils/ErrorMessagesHelper';
import { type FailedRequest, ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { replyTo } from 'site/externalServices/qb/js/utils/request';
import type { ErrorKey } from 'site/nls/messages';

/** The player's entries, as the provider names them: encoded, or one by one. */
type ProviderForm = string | { name: string; value: string }[];

const provider = 'Verifi';

/** Gives what is left of the request if it failed. What is entered goes to the provider alone, past the platform. */
const post = (url: string, form: ProviderForm) =>
  new Promise<FailedRequest | undefined>((resolve) => {
    $.ajax({
      type: 'POST',
      url,
      data: typeof form === 'string' ? form : $.param(form),
      success: () => resolve(undefined),
      error: ({ status, responseText }) => resolve({ status, responseText }),
    });
  });

const refusal = (code: string): FailedRequest => ({ responseText: JSON.stringify({ code, fieldErrors: [] }) });

/** The platform opens a transaction with the provider, the phone sends the form there, and the platform closes it. */
const addPaymentSource = async (errorKey: ErrorKey, form: ProviderForm, request: PaymentOptionRequest) => {
  const fail = (failure: { request?: FailedRequest }) =>
    new ServiceError(
      ErrorMessagesHelper.translatePaymentServiceProviderError(errorKey, failure.request ?? {}),
      failure,
    );

  const opened = await replyTo<
    ThreeStepInitPaymentOptionModel,
    { actionUrl?: string; transactionId?: string } | undefined
  >({}, (options) => new ThreeStepInitPaymentOptionModel(request).save(null, options), fail);
  const { actionUrl, transactionId } = opened.response ?? {};
  if (!actionUrl) throw fail({ request: refusal('VERIFY_NO_PROVIDER_URL') });

  const failed = await post(actionUrl, form);
  const tokenId = /([^/?]*)(\?.*)?$/.exec(actionUrl)?.[1];
  if (!tokenId) throw fail({ request: failed ?? refusal('VERIFY_NO_TOKEN_ID') });

  return replyTo<ThreeStepCompletePaymentOptionModel>(
    {},
    (options) => new ThreeStepCompletePaymentOptionModel({ tokenId, transactionId }).save(null, options),
    fail,
  );
};

export const ThreeStepServiceManager = {
  /** Pays with a card. One that is stored takes the amount in dollars, one used once in cents. */
  addPlayerCards(form: ProviderForm, isStored: boolean, amount: number | string, _use?: string, isPreferred = false) {
    return addPaymentSource('ERROR.KTS.Player.PaymentSources.AddPaymentCard', form, {
      amount: isStored ? Math.round(Number(amount) * 100) : Number(amount),
      storePaymentOption: isStored,
      preferredOption: isPreferred,
      redirectURL: deployment.pages.paymentReturn,
      paymentProvider: provider,
      ach: false,
    });
  },

  addBankAccount: (form: ProviderForm) =>
    addPaymentSource('ERROR.KTS.Player.PaymentSources.AddBankAccount', form, {
      amount: null,
      storePaymentOption: true,
      preferredOption: false,
      redirectURL: deployment.pages.paymentReturn.replace(/^https:/, 'http:'),
      paymentProvider: provider,
      ach: true,
    }),
};

import { isTakenBack } from 'site/externalServices/qb/js/models/WagerModel';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html } from 'site/js/utils/common/html';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { messages } from 'site/nls/messages';
import type { FailedRequest } from './Reply';
import { type FieldError, ResponseParser } from './ResponseParser';

const textOf = (key: string) => (messages as Readonly<Record<string, string | undefined>>)[key];
const escaped = (text: string) => String(html`${text}`);

const fieldKey = (codeKey: string, { code, fieldPath, field = '' }: FieldError) => {
  const name = fieldPath ?? field.replaceAll(' ', '_').toLowerCase();
  return String(code) === '-1' ? `${codeKey}.${name}` : `${codeKey}.${code}.${name}`;
};

const textsFor = (key: string, request: FailedRequest): string[] => {
  const code = ResponseParser.getReasonCode(request);
  if (!code) return [textOf(key) || key];

  const codeKey = `${key}.${code}`;
  const [area, system] = key.split('.');
  const fieldErrors = ResponseParser.getReason(request)?.fieldErrors;
  const fieldKeys = Array.isArray(fieldErrors) ? fieldErrors.map((error) => fieldKey(codeKey, error)) : [];
  const fieldTexts = fieldKeys.flatMap((field) => textOf(field) || []);
  if (fieldTexts.length) return fieldTexts;

  const text = [codeKey, `${area}.${system}.${code}`, key, `${area}.${code}`].map(textOf).find(Boolean);
  return text ? [text] : (fieldKeys.length ? fieldKeys : [codeKey]).map(escaped);
};

/** Turns a failed request into the text for the player: markup of our own, with what the reply gave escaped. */
export const ErrorMessagesHelper = {
  /** `key` is the operation's own; the reply's code and fields choose a closer text. Also starts the mode that the failure calls for. */
  translateKTSErrorMessage(key: string, request: FailedRequest): string {
    if (!commonutils.hasNetworkAccess()) {
      messagebus.publish(EVENTS.NETWORK_NO_CONNECTION_MODE_ON);
      return textOf('NO_NETWORK') ?? '';
    }
    if (ResponseParser.getReasonCode(request) === 'MAINTENANCE_MODE') {
      messagebus.publish(EVENTS.NETWORK_MAINTENANCE_MODE_ON, key);
    }
    return textsFor(key, request).join('\n');
  },

  /** A wager or subscription that the platform took and then refused or took back, as the failed request that it is; else nothing. */
  translateWagerErrorXHR(model: { attributes: { status?: string | null; error?: { code?: string } | null } }) {
    const { status, error } = model.attributes;
    if (!isTakenBack(status)) return undefined;
    const responseText = JSON.stringify({ code: error?.code, fieldErrors: [] });
    return { status: 400, responseText } satisfies FailedRequest;
  },

  /** The payment provider's own code reaches the player where there is no text for it. */
  translatePaymentServiceProviderError(key: string, request: FailedRequest): string {
    const text = ErrorMessagesHelper.translateKTSErrorMessage(key, request);
    const code = ResponseParser.getReasonCode(request);
    return code && text === textOf('ERROR.KTS.Player.PaymentSources.AddBankAccount') ? escaped(code) : text;
  },
};

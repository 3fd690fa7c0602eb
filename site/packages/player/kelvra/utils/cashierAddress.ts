import { mobileconfig } from 'site/config/MobileConfig';
import { AvailablePaymentMethodsProvider } from './AvailablePaymentMethodsProvider';

/** The cashier's page for a player; `mode` is a screen of its own, without one it shows all that it offers. */
export const cashierAddress = (token: string, mode?: string) => {
  const { cashierURL, cashierSystemId } = mobileconfig;
  const parameters = [
    `tempSessionId=${encodeURIComponent(token)}`,
    'platform=mobile',
    cashierSystemId && `cashierSystemId=${cashierSystemId}`,
    // The cashier finds the screen in this text as it stands.
    mode ? `transactionType=${mode}` : 'sentFromHome=1',
  ];
  const join = cashierURL.includes('?') ? '&' : '?';
  return AvailablePaymentMethodsProvider.decorateUrlWithParams(
    `${cashierURL}${join}${parameters.filter(Boolean).join('&')}`,
  );
};

export const cashierOrigin = () => new URL(mobileconfig.cashierURL, document.baseURI).origin;

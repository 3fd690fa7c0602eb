import { MobilePaymentPlugin } from 'site/packages/player/mobilePayment/plugins/MobilePaymentPlugin';

/** Tells a partner's page how the player can pay on this phone. */
export const AvailablePaymentMethodsProvider = {
  async decorateUrlWithParams(url: string) {
    if (!(await MobilePaymentPlugin.isAvailable())) return url;
    const join = url.includes('?') ? '&' : '?';
    return `${url}${join}channelSpecificMethods=${AvailablePaymentMethodsProvider.buildParams(['ApplePay'])}`;
  },

  buildParams: (methods: readonly string[]) => methods.join(','),
};

const routes = {
  /** Opened after a sign-in. */
  loginSuccessfulUrl: undefined as string | undefined,
  registrationSuccessfulUrl: undefined as string | undefined,
  /** Opened by the header's back button. */
  backButtonUrl: undefined as string | undefined,
  cancelButtonUrl: undefined as string | undefined,
  /** Where the payment pages return to. */
  paymentOptionsUrl: undefined as string | undefined,
  playslipBarcodeUrl: undefined as string | undefined,
  optinSuccessfulUrl: undefined as string | undefined,
  addToFavoritesBackUrl: undefined as string | undefined,
};

type Routes = typeof routes;
type Setters = { [K in keyof Routes as `set${Capitalize<K>}`]: (route: string | undefined) => void };

/** Routes to return to, forgotten with the run. Each may be written directly or by its setter. */
export const navmanager: Routes & Setters & { reset(): void } = {
  ...routes,
  setLoginSuccessfulUrl: (route) => {
    navmanager.loginSuccessfulUrl = route;
  },
  setRegistrationSuccessfulUrl: (route) => {
    navmanager.registrationSuccessfulUrl = route;
  },
  setBackButtonUrl: (route) => {
    navmanager.backButtonUrl = route;
  },
  setCancelButtonUrl: (route) => {
    navmanager.cancelButtonUrl = route;
  },
  setPaymentOptionsUrl: (route) => {
    navmanager.paymentOptionsUrl = route;
  },
  setPlayslipBarcodeUrl: (route) => {
    navmanager.playslipBarcodeUrl = route;
  },
  setOptinSuccessfulUrl: (route) => {
    navmanager.optinSuccessfulUrl = route;
  },
  setAddToFavoritesBackUrl: (route) => {
    navmanager.addToFavoritesBackUrl = route;
  },
  reset() {
    Object.assign(navmanager, routes);
  },
};

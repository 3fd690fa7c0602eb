/** Routes to return to, forgotten with the run. */
class ReturnRoutes {
  /** Opened after a sign-in. */
  loginSuccessfulUrl?: string;
  registrationSuccessfulUrl?: string;
  /** Opened by the header's back button. */
  backButtonUrl?: string;
  cancelButtonUrl?: string;
  /** Where the payment pages return to. */
  paymentOptionsUrl?: string;
  playslipBarcodeUrl?: string;
  optinSuccessfulUrl?: string;

  reset() {
    Object.assign(this, new ReturnRoutes());
  }
}

export const navmanager = new ReturnRoutes();

import type { WizardStepView } from 'site/game/flows/wizard/views/WizardStepView';

export const games = '#player/rewards/createVouchers';

// biome-ignore lint/suspicious/noExplicitAny: TypeScript wants it so of a class that another one is made of
type Step = abstract new (...options: any[]) => WizardStepView;

/** Makes a step of a game's wizard one of the wizard that builds a voucher: its prices are points. */
export const voucherStep = <Page extends Step>(Page: Page) => {
  abstract class VoucherStep extends Page {
    override hideSubscriptions = true;
    override isVoucher = true;

    /** 0 for the start, 1 for the plays, 2 for the draws. */
    routeTo(step: number, pickMethod = 'handpicked') {
      return `#player/rewards/voucher/${this.classname}/wizard/${step}${step ? `/${pickMethod}` : ''}`;
    }

    override get isPaidInPoints() {
      return true;
    }

    override get exitRoute() {
      return this.routeTo(0);
    }
  }
  return VoucherStep;
};

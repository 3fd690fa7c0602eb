import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { SiteAnalyticsManager } from 'site/js/analytics/SiteAnalyticsManager';
import { loader } from 'site/js/utils/loader/Loader';
import { UserError } from 'site/js/utils/messages/UserError';
import { beforeSignOut } from 'site/js/utils/session/beforeSignOut';
import { common } from 'site/nls/i18n';
import { isUnanswered } from 'site/packages/player/utils/isUnanswered';
import type { RegistrationData } from './RegistrationData';
import type { Walk } from './RegistrationStateManager';
import { readTerms } from './showTerms';

type Connection = Awaited<ReturnType<typeof externalservicemanager.checkConnection>>['status'];

interface End {
  walk: Walk;
  /** The platform's own sentence, where it has one. */
  reply?: string;
  /** None where it was not checked, or where the check has failed. */
  connection?: Connection;
}

/** What follows the last button of a flow. */
export interface Ending {
  /** Makes the account, or a better one of it. */
  send(entries: RegistrationData): Promise<string | undefined>;
  /** Brings the player in; `false` where that has failed and the player knows it. */
  enter?(entries: RegistrationData): Promise<boolean>;
  checksConnection?: boolean;
  greet(end: End): Promise<void> | void;
  /** The analytics hear of it. */
  isReported?: boolean;
}

const yesOrNo = (isYes: boolean) => (isYes ? 'yes' : 'no');

const reportSuccess = ({ postalCode, marketing, securityPrompt1 }: RegistrationData) => {
  const alerts = yesOrNo(marketing === 'yes');
  SiteAnalyticsManager.execute('login-register-success', {
    postalCode,
    systemAlerts: alerts,
    promoAlerts: alerts,
    mobilePurchase: 'no',
    filteredBy: securityPrompt1,
  });
};

export const reportFailure = () => SiteAnalyticsManager.execute('login-register-error');

const run = async ({ send, enter, checksConnection, greet, isReported }: Ending, walk: Walk) => {
  const { entries } = walk;
  const end: End = { walk };
  if (!walk.isSent) {
    if (entries.tandcs) await readTerms();
    try {
      end.reply = await send(entries);
    } catch (error) {
      if (isReported) reportFailure();
      throw isUnanswered(error) ? new UserError(common.registrationUnconfirmed) : error;
    }
    walk.isSent = true;
    if (isReported) reportSuccess(entries);
  }
  if (enter && !walk.hasEntered) {
    if (!(await enter(entries))) return;
    walk.hasEntered = true;
  }
  if (checksConnection) {
    end.connection = await externalservicemanager.checkConnection().then(
      ({ status }) => status,
      () => undefined,
    );
  }
  await greet(end);
};

/**
 * Sends what was entered, brings the player in and says welcome. It goes on when the player leaves the page meanwhile;
 * after a failure the next try begins where the last one has ended.
 */
export const endFlow = (ending: Ending, walk: Walk): Promise<void> => {
  loader('show');
  walk.ending ??= beforeSignOut(() => run(ending, walk)).finally(() => {
    walk.ending = undefined;
    loader('hide');
  });
  return walk.ending;
};

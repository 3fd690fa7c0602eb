import { deployment } from 'deployment';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { EVENTS, messagebus, named } from 'site/js/utils/messages/MessageBus';
import type { RegisterView } from '../views/RegisterView';
import type { Flow, Step } from './Flow';
import type { RegistrationData } from './RegistrationData';

/** The player's way through one flow: what was entered, and what of its end has succeeded. */
export class Walk {
  readonly entries: RegistrationData;
  /** Those visited. They hold what was typed there, and go with it. */
  readonly pages = new Map<Step, RegisterView>();
  /** Where the player was before. */
  backUrl?: string;
  hasAcceptedPolicy = false;
  /** The entries hold what the platform knows of the player. */
  isPrepared = false;
  /** The platform has taken what was entered; it is not sent again. */
  isSent = false;
  /** The player is signed in with what was made of it. */
  hasEntered = false;
  /** While the end is under way. */
  ending?: Promise<void>;

  constructor(presets: RegistrationData) {
    this.entries = { state: deployment.state, isoCountryCode: 'US', countryCode: '+1', ...presets };
  }
}

const walks = new Map<Flow, Walk>();

/** A page that a flow opens itself, and that leads back to it. */
export const termsPage = '#player/mtandcRegConf';

/** Whoever is on a page outside a flow has given it up. Every page that comes on screen publishes this. */
const endWalks = () => {
  const shown = navutils.getCurrentRoute();
  if (shown === termsPage) return;
  for (const flow of walks.keys()) if (!`${shown}/`.startsWith(`${flow.route}/`)) walks.delete(flow);
};
messagebus.subscribe(EVENTS.ANALYTICS_TRACK_PAGE_VIEW, walks, named({ endWalks }));

/** Keeps what was entered while the player goes to and fro in a flow. The next person at the phone finds nothing of it. */
export const RegistrationStateManager = {
  walkThrough(flow: Flow): Walk {
    // A sign-out sets it too.
    if (mobileapp.registration.firstTime) walks.clear();
    mobileapp.registration.firstTime = false;
    const walk = walks.get(flow) ?? new Walk(flow.presets);
    walks.set(flow, walk);
    return walk;
  },

  /** A flow was completed or given up. */
  resetAll() {
    walks.clear();
    mobileapp.registration.firstTime = true;
  },
};

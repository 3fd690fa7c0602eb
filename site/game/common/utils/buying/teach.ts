import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';

declare module 'site/js/utils/messages/MessageBus' {
  interface Messages {
    /** A wager goes to payment: who learns what the player likes listens. */
    teach: { type: 'wager'; wager: WagerModel };
  }
}

/** Instant games have no plays to learn from. */
export const teach = (wager?: WagerModel | null) => {
  if (wager?.get('rows')?.length) messagebus.publish(EVENTS.TEACH, { type: 'wager', wager: wager.clone() });
};

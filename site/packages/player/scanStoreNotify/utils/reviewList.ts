import { WagerCollection } from 'site/externalServices/qb/js/models/WagerCollection';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';

const name = 'myTickets';

/** These are about one ticket, and keep the others from being saved with it. */
const refusals = ['TICKET_ALREADY_EXISTS', 'TICKET_ASSIGNED_TO_ANOTHER_PLAYER'];
const isRefusal = (error: unknown): error is ServiceError =>
  error instanceof ServiceError && refusals.includes(error.code);

/** Why a ticket was not saved. */
const reasons = new WeakMap<WagerModel, string>();

/** The tickets that were scanned and are not saved yet, the newest first; forgotten with the run. */
export const reviewList = {
  get wagers(): readonly WagerModel[] {
    return wagermanager.getWagersCollection(name)?.models ?? [];
  },

  /** A ticket stands there once. */
  add(wager: WagerModel, isLast = false) {
    const list = wagermanager.getWagersCollection(name) ?? new WagerCollection();
    wagermanager.putWagersCollection(name, list);
    const isKnown = list.models.some((one) => one.get('serialNumber') === wager.get('serialNumber'));
    if (!isKnown) list.add(wager, isLast ? {} : { at: 0 });
  },

  /** Only where tickets wait in it. */
  open() {
    if (reviewList.wagers.length) messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'saveMyTickets' });
  },

  remove: (wagers: WagerModel[]) => void wagermanager.getWagersCollection(name)?.remove(wagers),

  /** What is saved leaves the list, what is refused stays with its reason. Rejects when nothing is known of the rest. */
  async save(wagers: WagerModel[]): Promise<void> {
    const tickets = wagers.map((wager) => ({
      serialNumber: wager.get('serialNumber'),
      gameName: wager.get('gameName') ?? null,
    }));
    try {
      await externalservicemanager.savePlayerTicket(tickets);
      reviewList.remove(wagers);
    } catch (error) {
      if (!isRefusal(error)) throw error;
      const [first] = wagers;
      if (wagers.length > 1) for (const wager of wagers) await reviewList.save([wager]);
      else if (first) reasons.set(first, error.message);
    }
  },

  reasonOf: (wager: WagerModel) => reasons.get(wager),

  clear: () => wagermanager.deleteWagersCollection(name),
};

messagebus.subscribe(EVENTS.SESSION_LOGOUT_COMPLETE, {}, reviewList.clear);

import { type Command, type Commands, CommonCommands, pageView, screenView } from 'site/js/analytics/CommonCommands';
import { BaseAnalyticsPlugin } from './BaseAnalyticsPlugin';

export interface Tracker {
  account: string;
  /** By which the service knows the device. */
  clientId: string;
}

const createTracker = ({ account, clientId }: Tracker): Command => ['create', account, { storage: 'none', clientId }];

/** Tells of the launch. */
const setupPlugin: Commands[string] = (data) => {
  const { timeOfVisit, minute, timeBetweenVisits, appName, appVersion } = data;
  return [
    pageView(data),
    ['set', { dimension4: timeOfVisit, dimension5: minute }],
    ['set', 'appName', appName],
    ['set', 'appVersion', appVersion],
    screenView(data),
    // Without a label the value would be taken for it.
    ['send', 'event', 'time', 'time between visits', '', timeBetweenVisits, { metric1: timeBetweenVisits }],
    ['require', 'ecommerce'],
  ];
};

/** For the service that follows a device under an id, whichever client leads to it. */
export abstract class TrackerPlugin<Client> extends BaseAnalyticsPlugin {
  protected readonly commands = { ...CommonCommands, setupPlugin };

  constructor(
    protected readonly client: Client,
    tracker: Tracker,
  ) {
    super();
    // Before anything else: events kept from the last run are sent ahead of this launch.
    this.executeCommand(createTracker(tracker));
  }
}

import { type Command, type Commands, pageView, screenView } from 'site/js/analytics/CommonCommands';

export interface Tracker {
  account: string;
  /** By which the service knows the device. */
  clientId: string;
}

/** Before anything else: events kept from the last run are sent ahead of this launch. */
export const createTracker = ({ account, clientId }: Tracker): Command => [
  'create',
  account,
  { storage: 'none', clientId },
];

/** Tells of the launch. */
export const setupPlugin: Commands[string] = (data) => {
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

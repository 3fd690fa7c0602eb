/** There once the phone has shown the welcome. */
export const shownKey = 'firstLaunchShown';

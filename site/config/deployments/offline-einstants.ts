import type { Deployment } from './Deployment';
import { deployment as offline } from './offline';

/** For makers of instant games: the app only starts a game from the folders that are typed. */
export const deployment: Deployment = { ...offline, settings: { appMode: 'einstants' } };

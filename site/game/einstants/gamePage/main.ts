import { deployment } from 'deployment';
import { GamePage } from './GamePage';
import { restrictScripts } from './restrictScripts';

const { hosts, settings } = deployment;

// Where games are developed they come from wherever they are.
if (settings?.appMode !== 'einstants') restrictScripts([hosts.revealHostExact, hosts.rgsEinstanceHostExact]);
new GamePage().start();

/*
 * Registers the player's first login, with no reply of its own.
 */
import { answer } from 'site/js/mock/MockHandler';

export const initialize = () => answer({ verb: 'POST', path: '/players/self/login/first' });

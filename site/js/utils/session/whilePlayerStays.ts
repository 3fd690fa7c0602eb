import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';
import { session } from './Session';

/** For what has to be known before something is paid: the next player must not pay for the one who has left. */
export const whilePlayerStays = async <T>(work: () => Promise<T>): Promise<T> => {
  const player = session.playerMark();
  const result = await work();
  if (session.playerMark() !== player) throw new UserError(common.sessionTimeout);
  return result;
};

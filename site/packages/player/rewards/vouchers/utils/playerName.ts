import { session } from 'site/js/utils/session/Session';

const capitalised = (name = '') => name.charAt(0).toUpperCase() + name.slice(1).toLowerCase();

/** The platform writes names as they were typed. */
export const playerName = () => {
  const { firstName, lastName } = session.getPlayerData() ?? {};
  return [firstName, lastName]
    .map((name) => capitalised(name ?? ''))
    .join(' ')
    .trim();
};

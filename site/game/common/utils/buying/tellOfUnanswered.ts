import { inBackground } from 'site/js/utils/common/inBackground';
import { attempts } from './attempts';

const show = async () => {
  const { showUnanswered } = await import('./showUnanswered');
  await showUnanswered();
};

/** At a start or a sign-in: leads the player to what was bought without an answer. */
export const tellOfUnanswered = () => {
  if (attempts.ofPlayer().length) inBackground('tellOfUnanswered', show());
};

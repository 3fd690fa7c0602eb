import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';

/** Unfolds what the tapped button controls, or folds it again. */
export const toggleDetails = ({ currentTarget }: ViewEvent) => {
  const details = document.getElementById(currentTarget.getAttribute('aria-controls') ?? '');
  if (!details) return;
  details.hidden = !details.hidden;
  currentTarget.setAttribute('aria-expanded', String(!details.hidden));
  currentTarget.textContent = details.hidden ? common.showDetails : common.hideDetails;
};

import type { ViewEvent } from 'site/js/views/CommonBaseView';

/** Opens the section whose title was tapped, or closes it. */
export const toggleSection = ({ currentTarget }: ViewEvent) => {
  const isOpen = currentTarget.closest('.accordion__item')?.classList.toggle('is-open');
  currentTarget.setAttribute('aria-expanded', String(isOpen));
};

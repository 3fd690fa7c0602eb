/** Pictures appear softly when they have loaded; one that the phone still has is simply there. */
export const imageFadeIn = (root: Element) => {
  for (const picture of root.querySelectorAll('img')) {
    if (!picture.complete) picture.addEventListener('load', () => picture.classList.add('fade-in'), { once: true });
  }
};

/** The tagline gives way to the tiles that are pushed over it. */
export const carouselTagline = (root: Element) => {
  const strip = root.querySelector<HTMLElement>('[data-qb="carousel-widget"]');
  const tagline = root.querySelector<HTMLElement>('[data-qb="carousel-widget-tagline"]');
  const first = strip?.querySelector<HTMLElement>('[data-qb="carousel-widget-item"]');
  if (!strip || !tagline || !first) return;
  const fade = () => {
    const rest = 1 - strip.scrollLeft / first.offsetLeft;
    tagline.style.opacity = String(rest > 0.95 ? 1 : Math.max(0, rest));
  };
  strip.addEventListener('scroll', fade, { passive: true });
};

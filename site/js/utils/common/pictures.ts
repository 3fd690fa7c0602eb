import { elementFrom } from './dom';
import { html, type Markup } from './html';

/** Pictures that have not come by then are not waited for. */
const longestWait = 3000;

/** Resolves when the markup can be shown with its pictures in place, so that nothing jumps. */
export const picturesLoaded = async (markup: Markup) => {
  const pictures = [...elementFrom(html`<div>${markup}</div>`).querySelectorAll('img')];
  if (!pictures.length) return;
  const loaded = Promise.allSettled(pictures.map((picture) => picture.decode()));
  await Promise.race([loaded, new Promise((resolve) => setTimeout(resolve, longestWait))]);
};

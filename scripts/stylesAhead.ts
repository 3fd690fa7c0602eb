import type { Plugin } from 'vite';

/**
 * The style file of the start page is only fetched ahead, and put to use by the app. Until it is there the browser would
 * keep the whole page white, with the words for a start that hangs.
 */
export const stylesAhead = (): Plugin => ({
  name: 'styles-ahead',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler: (page, { path }) =>
      path === '/index.html' ? page.replace('rel="stylesheet"', 'rel="preload" as="style"') : page,
  },
});

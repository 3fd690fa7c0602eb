import { openOutside } from 'site/js/utils/plugins/BrowserOverlayPlugin';

/** Opens an address that a content document names; what is no web page stays closed. */
export const openDocumentLink = (address: string) => {
  const link = document.createElement('a');
  link.href = address;
  if (['http:', 'https:'].includes(link.protocol)) openOutside(link.href);
  else console.log('[openDocumentLink] no web page:', address);
};

import encodeQR from 'qr';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

/** Modules of white that a reader needs around a code. */
const border = 4;

/** A text as a code for a terminal: one path, sharp at every size. Throws when the text is too long for a code. */
export const QrCodeTmpl = (text: string) => {
  const rows = encodeQR(text, 'raw', { border });
  const modules = rows.flatMap((row, y) => row.flatMap((isDark, x) => (isDark ? [`M${x} ${y}h1v1h-1z`] : [])));
  return html`
    <svg class="qr__code" viewBox="0 0 ${rows.length} ${rows.length}" shape-rendering="crispEdges" role="img" aria-label="${common.QRCode}">
      <path fill="#fff" d="M0 0h${rows.length}v${rows.length}H0z"/><path fill="#000" d="${modules.join('')}"/>
    </svg>`;
};

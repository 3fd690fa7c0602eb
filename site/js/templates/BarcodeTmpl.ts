import { CODE128A } from 'jsbarcode/bin/barcodes/CODE128/index.js';
import { ITF } from 'jsbarcode/bin/barcodes/ITF/index.js';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

/** Modules of white that a reader needs on either side of the bars. */
const border = 10;
const formats = { ITF, CODE128A };

/** A text as bars for a terminal: one path, sharp at every size. Nothing when the format has no bars for the text. */
export const BarcodeTmpl = (text: string, format: keyof typeof formats) => {
  const encoder = new formats[format](text, {});
  if (!encoder.valid()) return undefined;
  const { data } = encoder.encode();
  const bars = [...data.matchAll(/1+/g)].map(
    ({ index, 0: bar }) => `M${index + border} 0h${bar.length}v1h-${bar.length}z`,
  );
  const width = data.length + 2 * border;
  return html`
    <svg class="barcode" viewBox="0 0 ${width} 1" preserveAspectRatio="none" shape-rendering="crispEdges" role="img" aria-label="${common.ariaLabel.barcodeImage}">
      <path fill="#fff" d="M0 0h${width}v1H0z"/><path fill="#000" d="${bars.join('')}"/>
    </svg>`;
};

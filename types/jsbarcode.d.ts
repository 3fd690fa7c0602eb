interface BarcodeEncoder {
  /** Whether the format has a symbol for the text. */
  valid(): boolean;
  /** `data` has a 1 for each dark module and a 0 for each light one. */
  encode(): { data: string };
}

declare module 'jsbarcode/bin/barcodes/ITF/index.js' {
  export const ITF: new (text: string, options: object) => BarcodeEncoder;
}

declare module 'jsbarcode/bin/barcodes/CODE128/index.js' {
  export const CODE128A: new (text: string, options: object) => BarcodeEncoder;
}

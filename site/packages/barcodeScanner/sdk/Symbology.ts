/** The kinds of code that a scan may accept. */
export const Symbology = {
  CODE39: 'CODE39',
  CODE128: 'CODE128',
  DATAMATRIX: 'DATAMATRIX',
  /** Interleaved 2 of 5. */
  I2OF5: 'I25',
  PDF417: 'PDF417',
  QRCODE: 'QRCODE',
  UPCA: 'UPCA',
  UPCE: 'UPCE',
} as const;

export type Symbology = (typeof Symbology)[keyof typeof Symbology];

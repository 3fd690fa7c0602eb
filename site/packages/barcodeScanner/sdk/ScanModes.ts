/** What a scan reads. */
export const ScanModes = {
  BARCODE: 'BARCODE',
  BATCH_BARCODE: 'BATCH_BARCODE',
  DRIVERS_LICENSE: 'DRIVERS_LICENSE',
  /** The machine-readable zone of a passport or identity card. */
  MRZ: 'MRZ',
} as const;

export type ScanMode = keyof typeof ScanModes;

/**
 * Builds the hash route of a scanner's page from its id.
 */
export const sdkRoute = (id: string) => `#barcodeScannerTestApp/sdk/${id}`;

/** Why a scan failed. The app's texts hold what players read under these codes; a scanner's own message may come instead. */
export const ErrorCodes = {
  INIT_FAILED: 'SCAN_INIT_FAILED',
  DRIVERS_LICENSE_PARSE_ERROR: 'SCAN_DRIVERS_LICENSE_PARSE_ERROR',
  CANCELLED: 'SCAN_CANCELLED',
  TIMEOUT: 'SCAN_TIMEOUT',
  ERROR: 'SCAN_ERROR',
  DEVICE_NOT_SUPPORTED: 'SCAN_DEVICE_NOT_SUPPORTED',
  CAMERA_ACCESS_DENIED: 'SCAN_CAMERA_ACCESS_DENIED',
} as const;

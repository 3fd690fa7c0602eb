/*
 * Asks for the camera's status before a scan. Only 'granted' lets the caller go on; any other
 * status throws `CAMERA_ACCESS_DENIED`, and a failed query throws `codeOfFailure`.
 */
import type { Camera } from 'site/js/native/shell';
import { ErrorCodes } from './ErrorCodes';
import { ScanError } from './ScanError';

/** Without the plugin the scanner finds out by itself. */
export const checkCamera = async (camera: Camera | undefined, codeOfFailure: string = ErrorCodes.ERROR) => {
  if (!camera) return;
  const status = await new Promise<string>((resolve, reject) =>
    camera.getCameraStatus(resolve, () => reject(new ScanError(codeOfFailure))),
  );
  if (status !== 'granted') throw new ScanError(ErrorCodes.CAMERA_ACCESS_DENIED);
};

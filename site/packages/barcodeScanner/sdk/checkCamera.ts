import { ErrorCodes } from './ErrorCodes';
import { ScanError } from './ScanError';

/** A plugin that knows whether the app may use an iPhone's camera. */
export interface Camera {
  getCameraStatus(answer: (status: string) => void, failed: (reason?: unknown) => void): void;
}

/** Without the plugin the scanner finds out by itself. */
export const checkCamera = async (camera: Camera | undefined, codeOfFailure: string = ErrorCodes.ERROR) => {
  if (!camera) return;
  const status = await new Promise<string>((resolve, reject) =>
    camera.getCameraStatus(resolve, () => reject(new ScanError(codeOfFailure))),
  );
  if (status !== 'granted') throw new ScanError(ErrorCodes.CAMERA_ACCESS_DENIED);
};

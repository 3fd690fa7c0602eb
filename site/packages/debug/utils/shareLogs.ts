import { native } from 'site/js/native/native';
import { UserError } from 'site/js/utils/messages/UserError';

interface Logs {
  message: string;
  subject: string;
  files?: string[];
}

/** Hands logs to the phone's share sheet. */
export const shareLogs = (logs: Logs) =>
  native.socialSharing?.shareWithOptions(
    logs,
    ({ completed, app }) => console.log(`Share completed? ${completed} Shared to app: ${app}`),
    (message) => console.log(`Sharing failed with message: ${message}`),
  );

/** Keeps what a test of the way to a terminal has given in a file, and shares that. */
export const shareTestLog = async (name: string, text: string) => {
  const { fileStore } = native;
  if (!fileStore) throw new UserError('The feature is available only on Device');
  const url = await new Promise<string>((resolve, reject) =>
    fileStore.write(name, text, resolve, (reason) => {
      console.log(`[ble] Failed file write: ${reason}`);
      reject(new UserError('unable to create file'));
    }),
  );
  shareLogs({ message: 'Logs attached for reference.', subject: 'BLE Peripheral Test logs', files: [url] });
};

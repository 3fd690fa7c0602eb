/*
 * Turns the phone's download into a promise; the throw inside the executor becomes a rejection
 * too.
 */
import { native } from 'site/js/native/native';

export const FileDownloadPlugin = {
  save: (url: string, name: string, headers: Record<string, string>) =>
    new Promise<string>((resolve, reject) => {
      if (!native.files) throw new Error('noPlugin');
      native.files.download(url, { name, headers }, resolve, reject);
    }),
};

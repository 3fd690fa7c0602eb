import { native } from 'site/js/native/native';

declare module 'site/js/native/native' {
  interface Native {
    files?: {
      /** Into the phone's folder for downloads; gives the address of the file. */
      download(
        url: string,
        file: { name: string; headers: Record<string, string> },
        done: (url: string) => void,
        failed: (reason: unknown) => void,
      ): void;
    };
  }
}

export const FileDownloadPlugin = {
  save: (url: string, name: string, headers: Record<string, string>) =>
    new Promise<string>((resolve, reject) => {
      if (!native.files) throw new Error('noPlugin');
      native.files.download(url, { name, headers }, resolve, reject);
    }),
};

import type { InAppBrowser, NativePlugins, PushPayload } from '../site/js/native/shell';

declare global {
  /** What a test does to the made-up phone, and sees of it. */
  var phone: {
    /** The plugins come, and the app is told. */
    plugIn(): void;
    pressBack(): void;
    /** A link that belongs to the app is tapped elsewhere on the phone. */
    followLink(url: string): void;
    sendPush(payload: PushPayload): void;
    /** What it was asked for, in order. */
    readonly log: string[];
  };
}

/** A made-up shell. Runs in the page, ahead of the app. */
export const startShell = (platform: 'Android' | 'iOS') => {
  const log: string[] = [];
  const links: ((event: { url: string }) => void)[] = [];
  let receive: (payload: PushPayload) => void = () => undefined;

  class Browser {
    readonly #log = log;

    open(url: string): InAppBrowser {
      this.#log.push(`opens ${url}`);
      return { addEventListener: () => undefined, close: () => undefined };
    }
  }

  const plugins: NativePlugins = {
    device: { platform, version: platform === 'iOS' ? '17.2' : '14', model: 'Made up' },
    app: { exitApp: () => log.push('ends') },
    splashScreen: { hide: () => log.push('uncovers') },
    inAppBrowser: new Browser(),
    universalLinks: { subscribe: (kind, handler) => kind === 'gameDeeplink' && links.push(handler) },
  };
  if (platform === 'iOS') {
    plugins.iosPush = {
      init: () => ({
        on(event: string, handler: (answer: PushPayload & { registrationId?: string }) => void) {
          if (event === 'registration') handler({ registrationId: 'made-up' });
          if (event === 'notification') receive = handler;
        },
      }),
      setApplicationIconBadgeNumber: () => undefined,
    };
    plugins.biometrics = {
      isAvailable: (done) => done('face'),
      didFingerprintDatabaseChange: (done) => done(false),
      verify: () => log.push('looks for a face'),
    };
  } else {
    plugins.androidPush = {
      getToken: (answer) => answer({ registrationId: 'made-up' }),
      onNotification(handler) {
        receive = handler;
      },
    };
    plugins.permissions = {
      requestPermissions(names, done) {
        log.push(`asks for ${names.map((name) => name.split('.').pop()).join()}`);
        done({ hasPermission: true });
      },
    };
  }

  globalThis.phone = {
    log,
    plugIn() {
      globalThis.nativePlugins = plugins;
      document.dispatchEvent(new Event('deviceready'));
    },
    pressBack: () => document.dispatchEvent(new Event('backbutton')),
    followLink(url) {
      for (const handler of links) handler({ url });
    },
    sendPush: (payload) => receive(payload),
  };
};

import { mobileconfig } from 'site/config/MobileConfig';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';
import { native } from './native';

declare module 'site/js/bootstrap/namespace' {
  interface MobileApp {
    /** Reached by the shell, to tell what happened on its own screens. */
    nativeScreenBridge: typeof NativeScreenBridge;
  }
}

declare module 'site/js/utils/messages/MessageBus' {
  interface Messages {
    /** The new account. */
    NATIVE_REGISTRATION_SUCCESSFUL: { username?: string; password?: string };
  }
}

const parse = (payload: string): unknown => {
  try {
    return JSON.parse(payload);
  } catch {
    return undefined;
  }
};

/** The way to the registration that some shells bring with them, and back. */
export const NativeScreenBridge = {
  openRegistration() {
    const nothing = () => undefined;
    native.nativeScreens?.open(nothing, nothing, {
      appConfig: { mobileConfig: mobileconfig, i18n: common, scene: 'registration' },
    });
  },

  /** Called by the shell with the event's name and a JSON text. The text holds a password and stays out of the log. */
  processMessage(eventName: string, payload?: string) {
    if (eventName !== EVENTS.NATIVE_REGISTRATION_SUCCESSFUL) {
      console.log(`[NativeScreenBridge] unknown message type ${eventName}`);
      return;
    }
    const account = parse(payload || '{}');
    if (typeof account !== 'object' || account === null) return;
    messagebus.publish(EVENTS.NATIVE_REGISTRATION_SUCCESSFUL, account);
  },
};

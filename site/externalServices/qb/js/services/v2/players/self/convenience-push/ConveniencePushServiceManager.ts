/*
 * Registers, updates, deletes and reads the push record of this device. The requests are built by
 * `ask`, which sends the push id and the platform and puts the operation at the end of the url.
 * `fetch` turns one particular refusal into a model whose `enabled` is null, and
 * `registerIfNotRegistered` takes that null as its sign to register.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { ConveniencePushModel } from 'site/externalServices/qb/js/models/ConveniencePushModel';
import { pushId } from 'site/externalServices/qb/js/utils/pushHeaders';
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { ResponseParser } from 'site/externalServices/qb/js/utils/ResponseParser';
import { filled, serviceError, write } from 'site/externalServices/qb/js/utils/request';
import { pushPlatform } from 'site/js/native/push';
import { inBackground } from 'site/js/utils/common/inBackground';
import { store } from 'site/js/utils/common/store';
import type { ErrorKey } from 'site/nls/messages';

const family = 'ERROR.KTS.Players.PlmPush';
const notKnown = 'CLIENT_DEVICE_NO_CONTACT_FOUND';
const offered = `${mobileconfig.appName}-ConveniencePushPopup`;

/**
 * The push id is looked up again for each request; where there is none, null is sent.
 */
const ask = (type: 'POST' | 'PUT', operation: string, errorKey: ErrorKey) => {
  const device = new ConveniencePushModel({
    applicationId: pushId() ?? null,
    deviceType: pushPlatform(),
    enabled: null,
  });
  return write(device, errorKey, { type, url: `${device.urlRoot()}/${operation}` });
};

const send = async (...request: Parameters<typeof ask>) => (await ask(...request)).model;

/** Pushes to the device itself, with or without a player. */
export const ConveniencePushServiceManager = {
  register: () => send('POST', 'register', `${family}.REGISTER`),
  update: () => send('PUT', 'update', `${family}.UPDATE`),
  unregister: () => send('PUT', 'delete', `${family}.DELETE`),

  /** A device that the platform does not know is no failure: its `enabled` is null. */
  async fetch() {
    try {
      return filled(await ask('POST', 'get', `${family}.GET`), `${family}.GET`).model;
    } catch (error) {
      // Anything else is passed on. Taken as an unknown device, a lost connection would make
      // `registerIfNotRegistered` register again.
      if (!(error instanceof ServiceError) || ResponseParser.getReasonCode(error.request) !== notKnown) throw error;
      return new ConveniencePushModel({ applicationId: null, deviceType: '', enabled: null });
    }
  },

  async registerIfNotRegistered() {
    try {
      const device = await ConveniencePushServiceManager.fetch();
      // Only null leads to registering: a device with `enabled` false is known and is returned as
      // it is. The `await` is needed for a failed registration to reach the catch below.
      return device.get('enabled') === null ? await ConveniencePushServiceManager.register() : device;
    } catch (error) {
      // Whichever of the two steps failed, the caller gets the error for registering.
      throw error instanceof ServiceError ? serviceError(`${family}.REGISTER`, error) : error;
    }
  },

  /** Whether pushes should be offered now: once for each installation. Later starts keep the record fresh. */
  isOfferDue() {
    if (store.has(offered)) {
      inBackground('ConveniencePushServiceManager', ConveniencePushServiceManager.update());
      return false;
    }
    // Marked when asked, whatever the player then answers: the first call gives true, the next one
    // false.
    store.set(offered, 1);
    return true;
  },
};

import type { RequestOptions } from 'backbone';
import { deployment } from 'deployment';
import { mobileconfig } from 'site/config/MobileConfig';
import { native } from 'site/js/native/native';

declare module 'site/js/native/native' {
  interface Native {
    threatMetrix?: {
      doProfileRequest(done: (sessionId?: string) => void, failed: (reason: string) => void): void;
    };
  }
}

interface ModelDecorator {
  /** Completes the options of a request that is about to be sent; rejects with a failed request. */
  decorateModel(model: unknown, options: RequestOptions): Promise<string | undefined>;
}

const DefaultModelDecorator: ModelDecorator = { decorateModel: () => Promise.resolve(undefined) };

/** Sends with a request the number of a session in which the device's risk was judged. */
const ThreatMetrixModelDecorator: ModelDecorator = {
  async decorateModel(_model, options) {
    const plugin = native.threatMetrix;
    const sessionId = plugin
      ? await new Promise<string | undefined>((resolve, reject) => {
          plugin.doProfileRequest(resolve, (responseText) => reject({ responseText }));
        })
      : undefined;
    const token = plugin ? sessionId : deployment.deviceWithoutProfile;
    if (token) options.headers = { ...options.headers, 'X-GEO-TOKEN': token };
    return sessionId;
  },
};

export const ModelDecoratorFactory = {
  getDecorator: () => (mobileconfig.allowTMX ? ThreatMetrixModelDecorator : DefaultModelDecorator),
};

import type { RequestOptions } from 'backbone';
import { deployment } from 'deployment';
import { mobileconfig } from 'site/config/MobileConfig';
import { native } from 'site/js/native/native';
import type { NativePlugins } from 'site/js/native/shell';

interface ModelDecorator {
  /** Completes the options of a request that is about to be sent; rejects with a failed request. */
  decorateModel(model: unknown, options: RequestOptions): Promise<string | undefined>;
}

const DefaultModelDecorator: ModelDecorator = { decorateModel: () => Promise.resolve(undefined) };

/** Settled once the phone's plugin knows for whom it judges devices, or cannot be told. */
let started = Promise.resolve();

export const startProfiling = (plugin: NonNullable<NativePlugins['threatMetrix']>, organisation: Promise<string>) => {
  const start = async () => {
    const orgId = await organisation;
    await new Promise<void>((resolve, reject) => plugin.initialize({ orgId }, resolve, reject));
  };
  started = start().catch((reason) => console.log('[ModelDecoratorFactory] profiling has not started', reason));
};

/** Sends with a request the number of a session in which the device's risk was judged. */
const ThreatMetrixModelDecorator: ModelDecorator = {
  async decorateModel(_model, options) {
    const plugin = native.threatMetrix;
    await started;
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

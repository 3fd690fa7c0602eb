import { mobileconfig } from 'site/config/MobileConfig';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { initialize } from './app';
import { mobileapp } from './namespace';

/** Its code is loaded only where it answers. */
const startOfflinePlatform = async () => {
  const { MockServerInit } = await import('./MockServerInit');
  MockServerInit.initialize();
};

const start = async () => {
  messagebus.subscribe(EVENTS.APP_INITIALIZE_MOCK_SERVER, mobileapp, () => void startOfflinePlatform());
  const { externalServiceManagerMockEnabled, dynamicMockLoader } = mobileconfig;
  if (externalServiceManagerMockEnabled || Object.values(dynamicMockLoader).includes(true)) await startOfflinePlatform();
  initialize();
};

start().catch((reason) => console.error('[main] the app could not start', reason));

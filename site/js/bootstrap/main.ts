import { tryStart } from './recover';

// The recovery comes first: it hears what the others throw while they load.

import { mobileconfig } from 'site/config/MobileConfig';
import { native } from 'site/js/native/native';
import { inBackground } from 'site/js/utils/common/inBackground';
import { EVENTS, messagebus, named } from 'site/js/utils/messages/MessageBus';
import { initialize } from './app';
import { mobileapp } from './namespace';
import { stylesInUse } from './styles';

/** Its code is loaded only where it answers. */
const startOfflinePlatform = async () => {
  const { MockServerInit } = await import('./MockServerInit');
  MockServerInit.initialize();
  if (!mobileconfig.venuo || !mobileconfig.externalServiceManagerMockEnabled) return;
  const { startTerminal } = await import('site/game/common/utils/protocol/mock/ScriptedTerminal');
  native.bluetooth ??= startTerminal();
};

const start = async () => {
  const styles = stylesInUse();
  const simulate = () => inBackground('main', startOfflinePlatform());
  messagebus.subscribe(EVENTS.APP_INITIALIZE_MOCK_SERVER, mobileapp, named({ simulate }));
  // A failure that is switched on also stands in the way of the real platform.
  const fails = Object.values(mobileconfig.dynamicMockLoader).some(Boolean);
  if (mobileconfig.externalServiceManagerMockEnabled || fails) await startOfflinePlatform();
  await styles;
  initialize();
};

tryStart(start);

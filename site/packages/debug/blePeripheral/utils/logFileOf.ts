import type { TestRecord } from 'site/game/common/utils/protocol/purchaseLog';
import { DebugManager } from 'site/js/debugManager/DebugManager';

const gap = '\r\n \r\n';
const heading = `${'#'.repeat(25)} Ignore lines below. All debug messages goes here. ${'#'.repeat(39)} \r\n\r\n`;

/** What was logged of the test, its records and their summary; then the whole log. */
export const logFileOf = (records: readonly TestRecord[], summary: string) => {
  const log = DebugManager.groups ?? [];
  const parts = [JSON.stringify(log.find(({ type }) => type === 'ble')), JSON.stringify(records), summary];
  return `${parts.join(gap)}${gap} \r\n ${heading}${JSON.stringify(log)}`;
};

/** The debug pages show what bears this name. */
export const bleLog = (text: string) => console.log(`[ble] ${text}`);
export const logFailure = (reason: Error) => bleLog(reason.message);

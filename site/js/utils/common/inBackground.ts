/**
 * For work that nobody waits for and that may fail without harm. Only the text of the failure is logged: a failed
 * request holds the player's token.
 */
export const inBackground = (module: string, work: Promise<unknown>) => {
  work.catch((reason: { message?: string }) => console.log(`[${module}] ${reason?.message}`));
};

/**
 * Whatever runs on this page can read the player's sign-in in local storage: only the app's own scripts and those of the
 * given hosts may. The games themselves need inline code.
 */
export const restrictScripts = (hosts: readonly string[]) => {
  const sources = hosts.filter(Boolean).map((host) => new URL(`${host}/`, document.baseURI).href);
  const policy = document.createElement('meta');
  policy.httpEquiv = 'Content-Security-Policy';
  policy.content = `script-src 'self' 'unsafe-inline' 'unsafe-eval' ${sources.join(' ')}; object-src 'none'; base-uri 'none'`;
  document.head.append(policy);
};

import { cpSync } from 'node:fs';
import { join, resolve } from 'node:path';
import type { Plugin, ResolvedConfig } from 'vite';

const folder = 'site/packages/cms/mock';

/** The app's own content documents are fetched, not bundled: the build gives them the place they have in the sources. */
export const contentFiles = (): Plugin => {
  let config: ResolvedConfig;
  return {
    name: 'content-files',
    apply: 'build',
    configResolved(resolved) {
      config = resolved;
    },
    closeBundle() {
      cpSync(join(config.root, folder), resolve(config.root, config.build.outDir, folder), { recursive: true });
    },
  };
};

// The app as players get it: built into a temporary folder and served, for the journeys and the bench.
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { build, preview } from 'vite';
import { root } from './setup.mjs';

export const serveBuiltApp = async (deployment = 'offline') => {
  const outDir = await mkdtemp(join(tmpdir(), 'lottery-player-app-'));
  const alias = { deployment: join(root, `site/config/deployments/${deployment}.ts`) };
  const settings = { root, logLevel: 'error', resolve: { alias }, build: { outDir, emptyOutDir: true } };
  await build(settings);
  const server = await preview({ ...settings, preview: { port: 0, open: false } });
  return {
    folder: outDir,
    url: server.resolvedUrls.local[0],
    close: async () => {
      await server.close();
      await rm(outDir, { recursive: true });
    },
  };
};

/** Before the journeys: one app in which wagers become playslips, and one that sells them. */
export const setup = async (project) => {
  const app = await serveBuiltApp();
  const sellingApp = await serveBuiltApp('offline-wagering');
  project.provide('appUrl', app.url);
  project.provide('sellingAppUrl', sellingApp.url);
  return async () => {
    await app.close();
    await sellingApp.close();
  };
};

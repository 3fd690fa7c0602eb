// The app as players get it: built into a temporary folder and served, for the journeys and the bench.
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { build, preview } from 'vite';
import { root } from './setup.mjs';

/** The deployment by its name, or by the path of a file elsewhere. */
export const serveBuiltApp = async (deployment = 'offline', plugins = []) => {
  const outDir = await mkdtemp(join(tmpdir(), 'lottery-player-app-'));
  const alias = { deployment: resolve(root, 'site/config/deployments', `${deployment}.ts`) };
  const settings = { root, logLevel: 'error', plugins, resolve: { alias }, build: { outDir, emptyOutDir: true } };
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

/** By the names under which the journeys find them. */
const deployments = {
  /** Wagers become playslips. */
  appUrl: 'offline',
  sellingAppUrl: 'offline-wagering',
  venueAppUrl: 'offline-venue',
};

/** Before the journeys: each of the apps that they drive, once. */
export const setup = async (project) => {
  const apps = [];
  for (const [name, deployment] of Object.entries(deployments)) {
    const app = await serveBuiltApp(deployment);
    project.provide(name, app.url);
    apps.push(app);
  }
  return () => Promise.all(apps.map((app) => app.close()));
};

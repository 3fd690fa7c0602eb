// Shows the whole app on the platform built into it.
import { readFileSync } from 'node:fs';
import { installPackages, root } from './setup.mjs';

installPackages();
const { build, preview } = await import('vite');
await build({ root, logLevel: 'error' });
const server = await preview({ root, preview: { port: 4173, open: false }, logLevel: 'error' });
const { players, password } = JSON.parse(readFileSync(`${root}/site/externalServices/qb/js/mock/demo.json`, 'utf8'));

console.log(`
The app:   ${server.resolvedUrls?.local[0]}
Players:   ${players.join(', ')}
Password:  ${password}

Ctrl+C ends it.`);

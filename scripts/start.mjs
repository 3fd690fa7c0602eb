// Shows the whole app on the platform built into it.
import { installPackages, root } from './setup.mjs';
import { demo } from './signIn.mjs';

installPackages();
const { build, preview } = await import('vite');
await build({ root, logLevel: 'error' });
const server = await preview({ root, preview: { port: 4173, open: false }, logLevel: 'error' });

console.log(`
The app:   ${server.resolvedUrls?.local[0]}
Players:   ${demo.players.join(', ')}
Password:  ${demo.password}

Ctrl+C ends it.`);

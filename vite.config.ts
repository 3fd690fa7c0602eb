/// <reference types="vitest/config" />
import { existsSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import { contentFiles } from './scripts/contentFiles.ts';
import { stylesAhead } from './scripts/stylesAhead.ts';

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url));

/** The settings that the app is built for: a file of site/config/deployments. */
const deployment = process.env.DEPLOYMENT ?? 'offline';
const chromium =
  process.env.CHROMIUM_PATH ??
  ['chromium-headless-shell', 'chromium', 'chromium-browser'].map((name) => `/usr/bin/${name}`).find(existsSync);

const phone = { width: 390, height: 844 };

/** Which phone the build is for; a desktop browser when empty. Both stand in the start page. */
process.env.VITE_PLATFORM ??= '';
if (!['', 'Android', 'iOS'].includes(process.env.VITE_PLATFORM)) {
  throw new Error(`VITE_PLATFORM is "Android" or "iOS", not "${process.env.VITE_PLATFORM}".`);
}
process.env.VITE_APP_VERSION ??= JSON.parse(readFileSync(here('./package.json'), 'utf8')).version;

/** Each test file has a page of its own, which need not fetch anew what cannot change. It can while files are watched. */
const keptWhileTesting: Record<string, string> = process.argv.includes('run')
  ? { 'Cache-Control': 'max-age=3600' }
  : {};

/** The start page's security policy holds for every page of the build. */
const [, policy] = /Security-Policy" content="([^"]+)"/.exec(readFileSync(here('./index.html'), 'utf8')) ?? [];
if (!policy) throw new Error('The start page has no security policy.');
process.env.VITE_SECURITY_POLICY = policy;

export default defineConfig({
  base: './',
  plugins: [contentFiles(), stylesAhead()],
  resolve: {
    alias: {
      site: here('./site'),
      tests: here('./tests'),
      deployment: here(`./site/config/deployments/${deployment}.ts`),
    },
  },
  // Found only when a page asks for them, they would make the page load anew, in the middle of a test.
  optimizeDeps: {
    include: [
      'jsbarcode/bin/barcodes/CODE128/index.js',
      'jsbarcode/bin/barcodes/ITF/index.js',
      'ol/interaction/defaults.js',
      'ol/layer/Tile.js',
      'ol/Map.js',
      'ol/Overlay.js',
      'ol/proj.js',
      'ol/source/XYZ.js',
      'ol/View.js',
      'qr',
      'qr/decode.js',
      'swiper',
      'swiper/modules',
      '@noble/ciphers/aes.js',
      '@noble/hashes/scrypt.js',
      '@tweenjs/tween.js',
    ],
  },
  build: {
    // Class fields are faulty in Safari 15. The code without them starts later, so it is for iPhones only.
    target: process.env.VITE_PLATFORM === 'iOS' ? 'safari15.5' : ['chrome105', 'safari16'],
    cssTarget: ['chrome105', 'safari15.5'],
    assetsInlineLimit: 0,
    // Web views without it load the same code a moment later; its polyfill costs each start a request.
    modulePreload: { polyfill: false },
    rolldownOptions: {
      input: [
        here('./index.html'),
        here('./eInstanceWraper.html'),
        here('./site/game/keno/QV_Mobile/QV_Mobile.html'),
        here('./site/game/keno/animation2k17/Kortel_KENO.html'),
      ],
    },
  },
  test: {
    silent: 'passed-only',
    projects: [
      {
        extends: true,
        server: { headers: keptWhileTesting },
        test: {
          name: 'parts',
          // One project after the other: each of them fills the machine.
          sequence: { groupOrder: 0 },
          include: ['site/**/*.test.ts'],
          setupFiles: ['./tests/setup.ts'],
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            viewport: phone,
            provider: playwright({ launchOptions: { executablePath: chromium } }),
            instances: [{ browser: 'chromium' }],
          },
          // On a busy machine a test may run out of time.
          retry: 1,
          testTimeout: 30_000,
          // While all tests run, a part's code may come late.
          expect: { poll: { timeout: 10_000 } },
        },
      },
      {
        extends: true,
        test: {
          name: 'journeys',
          sequence: { groupOrder: 1 },
          include: ['tests/*.journey.ts'],
          environment: 'node',
          globalSetup: ['./scripts/builtApp.mjs'],
          provide: { chromium, phone },
          testTimeout: 180_000,
          retry: 1,
          // On a busy machine a page takes its time.
          expect: { poll: { timeout: 30_000 } },
        },
      },
    ],
  },
});

// What the commands need, installed where it is missing.
import { execSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = dirname(dirname(fileURLToPath(import.meta.url)));

export const run = (command, options = {}) => execSync(command, { cwd: root, stdio: 'inherit', ...options });

const succeeds = (command) => {
  try {
    execSync(command, { stdio: 'ignore' });
    return true;
  } catch {
    return false;
  }
};

const fail = (sentence) => {
  console.error(sentence);
  process.exit(1);
};

const packagesIn = (file) => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')).packages : {});

/** Also after a change of versions. */
export const installPackages = () => {
  const installed = packagesIn(`${root}/node_modules/.package-lock.json`);
  const isMissing = ([path, { version, optional }]) => path && !optional && installed[path]?.version !== version;
  if (!Object.entries(packagesIn(`${root}/package-lock.json`)).some(isMissing)) return;
  console.log('Installing packages, this once …');
  run('npm ci --no-audit --no-fund --loglevel=error');
};

/** The headless shell does the same work for less than a whole desktop browser. */
const findChromium = () => {
  const named = process.env.CHROMIUM_PATH;
  if (named) return existsSync(named) ? named : fail(`There is no browser at CHROMIUM_PATH (${named}).`);
  for (const name of ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome']) {
    if (succeeds(`command -v ${name}`)) return execSync(`command -v ${name}`).toString().trim();
  }
  return undefined;
};

const installFromDebian = (name) => succeeds(`DEBIAN_FRONTEND=noninteractive apt-get install -y ${name}`);

/** The browser for the tests: the one that is there, or Debian's. */
export const installChromium = () => {
  if (!findChromium() && process.getuid?.() === 0 && succeeds('command -v apt-get')) {
    console.log('Installing Chromium for the tests, this once …');
    succeeds('apt-get update');
    // Not every system has the shell as a package of its own.
    if (!installFromDebian('chromium-headless-shell')) installFromDebian('chromium');
  }
  const path = findChromium();
  if (!path) fail('The tests need Chromium: install it, or name it in CHROMIUM_PATH.');
  process.env.CHROMIUM_PATH = path;
  return path;
};

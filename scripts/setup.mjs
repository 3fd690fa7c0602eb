// What the commands need, installed where it is missing.
import { execSync } from 'node:child_process';
import { existsSync } from 'node:fs';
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

export const installPackages = () => {
  if (existsSync(`${root}/node_modules/.package-lock.json`)) return;
  console.log('Installing packages, this once …');
  run('npm ci --no-audit --no-fund --loglevel=error');
};

const findChromium = () => {
  const named = process.env.CHROMIUM_PATH;
  if (named) return existsSync(named) ? named : fail(`There is no browser at CHROMIUM_PATH (${named}).`);
  for (const name of ['chromium', 'chromium-browser', 'google-chrome']) {
    if (succeeds(`command -v ${name}`)) return execSync(`command -v ${name}`).toString().trim();
  }
  return undefined;
};

/** The browser for the tests: the one that is there, or Debian's. */
export const installChromium = () => {
  if (!findChromium() && process.getuid?.() === 0 && succeeds('command -v apt-get')) {
    console.log('Installing Chromium for the tests, this once …');
    succeeds('apt-get update');
    succeeds('DEBIAN_FRONTEND=noninteractive apt-get install -y chromium');
  }
  const path = findChromium();
  if (!path) fail('The tests need Chromium: install it, or name it in CHROMIUM_PATH.');
  process.env.CHROMIUM_PATH = path;
  return path;
};

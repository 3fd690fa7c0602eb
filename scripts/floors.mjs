// The floors of the house: every import of a module runs down. `import type` may come from anywhere.
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

const floors = ['ground', 'client', 'session', 'frame', 'features', 'start'];

// The first line that fits a path names its floor.
const places = [
  ['start', /^site\/js\/bootstrap\/(?!namespace)|PopupViewManager$|\/mock\/(?!.*\.json$)/],
  [
    'ground',
    /^site\/(config|nls|skin)\/|bootstrap\/namespace$|^site\/js\/(native|templates|utils\/(common|messages|managers|loader))\/|^site\/game\/common\/utils\/(GameConfigurationManager|WagerUtils)$/,
  ],
  [
    'client',
    /^site\/(js\/models|externalServices|packages\/cms)\/|^site\/game\/common\/utils\/(GameConfigurationLoader|WagerManager|ModelDecoratorFactory|RevealManager)$|GroupPlayInviteManager$/,
  ],
  [
    'session',
    /^site\/js\/utils\/(?!tabs\/)|shoppingCart\/utils\/(ShoppingCartManager|setAside)$|^site\/packages\/(maintenance|networkConnection)\/utils\//,
  ],
  ['frame', /^site\/js\/|^site\/packages\/(featureTourManager|embeddedContent\/(views|templates))\//],
  ['features', /^site\//],
];
const floorOf = (path) => floors.indexOf(places.find(([, place]) => place.test(path))[0]);

const files = readdirSync('site', { recursive: true })
  .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'))
  .map((file) => join('site', file));

const wrong = files.flatMap((file) => {
  const from = file.replace(/\.ts$/, '');
  return [...readFileSync(file, 'utf8').matchAll(/^(?:import|export)(?! type)\b[^'"=]*['"]([^'"]+)['"]/gm)]
    .map(([, target]) => (target.startsWith('.') ? join(dirname(file), target) : target))
    .filter((to) => to.startsWith('site/') && floorOf(to) > floorOf(from))
    .map((to) => `${from} (${floors[floorOf(from)]}) imports ${to} (${floors[floorOf(to)]})`);
});
console.log(wrong.join('\n') || 'Every import runs down.');
process.exitCode = wrong.length ? 1 : 0;

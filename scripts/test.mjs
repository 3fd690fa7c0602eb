// Checks everything: types, style, the direction of imports, the parts of the app, and journeys through the built app.
import { installChromium, installPackages, run } from './setup.mjs';

installPackages();
installChromium();

const checks = {
  Types: 'npx tsc --noEmit',
  Style: 'npx biome ci --error-on-warnings .',
  Imports: 'node scripts/floors.mjs',
  Tests: 'npx vitest run --reporter=default --reporter=./scripts/EndOfSilence.mjs',
};

for (const [name, command] of Object.entries(checks)) {
  console.log(`\n${name}`);
  try {
    run(command);
  } catch {
    console.error(`\n${name}: failed.`);
    process.exit(1);
  }
}

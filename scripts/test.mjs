/**
 * Runs all checks that a change has to pass: types, lint rules, formatting, unit tests, the bundles for all platforms,
 * and journeys through the web build in a browser. Installs missing packages first.
 */
import {mkdirSync, readFileSync, rmSync} from 'node:fs';
import {findBrowser, findFreePort, installPackages, root, runCommand} from './tools.mjs';

const RESULTS = '.cache/results';

const started = Date.now();
await installPackages();
// Results of an earlier run would otherwise be counted if a step ends before it writes its own
// file.
rmSync(`${root}/${RESULTS}`, {recursive: true, force: true});
mkdirSync(`${root}/${RESULTS}`, {recursive: true});

const failures = [];
/**
 * A failed step is recorded but does not end the run, so one run reports the problems of several
 * steps.
 */
const runStep = async (name, command, options) => {
  const began = Date.now();
  console.log(`\n== ${name}`);
  const isOk = await runCommand(command, options);
  console.log(`== ${name}: ${isOk ? 'ok' : 'FAILED'} after ${Math.round((Date.now() - began) / 1000)} s`);
  if (!isOk) failures.push(name);
  return isOk;
};

await runStep('types, lint, format', 'npm run check');
await runStep('unit tests', `npx jest --ci --json --outputFile=${RESULTS}/unit.json`);
const isBuilt = await runStep('bundles for web, Android and iOS', 'npm run bundle', {
  env: {VANTRELO_FOR_JOURNEYS: 'yes'},
});
// The journeys use the web build, so they are skipped without one. The failed bundle step already
// makes the run fail.
if (isBuilt) {
  await runStep('journeys in the browser', 'npx playwright test', {
    env: {
      VANTRELO_BROWSER: await findBrowser(),
      VANTRELO_PORT_JOURNEYS: await findFreePort(),
      PLAYWRIGHT_JSON_OUTPUT_NAME: `${RESULTS}/journeys.json`,
    },
  });
}

const unit = readResults('unit.json');
const journeys = readResults('journeys.json')?.stats;
/**
 * Flaky journeys passed on a repetition and count as passed: 200 unit tests, 30 expected and 2
 * flaky journeys give 232.
 */
const passed = (unit?.numPassedTests ?? 0) + (journeys?.expected ?? 0) + (journeys?.flaky ?? 0);
const failed = (unit?.numFailedTests ?? 0) + (journeys?.unexpected ?? 0);

console.log(
  `\n${Math.round((Date.now() - started) / 1000)} s. ${failures.map(name => `Failed: ${name}.`).join(' ')}`,
);
console.log(`${passed} passed, ${failed} failed`);
// Requiring a passed test prevents success when no results could be read, because missing files
// count as 0 passed and 0 failed.
process.exit(failures.length === 0 && failed === 0 && passed > 0 ? 0 : 1);

/**
 * Returns undefined if the file is missing or is not valid JSON, for example after a skipped step.
 */
function readResults(file) {
  try {
    return JSON.parse(readFileSync(`${root}/${RESULTS}/${file}`, 'utf8'));
  } catch {
    return undefined;
  }
}

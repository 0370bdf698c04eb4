/**
 * Checks types, lint rules and formatting. On a developer's machine, caches reduce the second run to a few seconds. CI
 * uses no caches.
 */
import {runCommand} from './tools.mjs';

const caches = process.env.CI
  ? ['', '', '']
  : [
      '--incremental --tsBuildInfoFile .cache/types.json',
      '--cache --cache-location .cache/lint --cache-strategy content',
      '--cache --cache-location .cache/format',
    ];

const results = await Promise.all([
  runCommand(`npx tsc --noEmit ${caches[0]}`),
  runCommand(`npx eslint . --max-warnings 0 ${caches[1]}`),
  runCommand(`npx prettier --check --log-level warn . ${caches[2]}`),
]);
process.exit(results.every(Boolean) ? 0 : 1);

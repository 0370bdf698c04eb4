/**
 * Types, lint and format. On a developer's machine each remembers what it has seen, so that a second run takes
 * seconds; elsewhere all is looked at anew.
 */
import {run} from './tools.mjs';

const caches = process.env.CI
  ? ['', '', '']
  : [
      '--incremental --tsBuildInfoFile .cache/types.json',
      '--cache --cache-location .cache/lint --cache-strategy content',
      '--cache --cache-location .cache/format',
    ];

const results = await Promise.all([
  run(`npx tsc --noEmit ${caches[0]}`),
  run(`npx eslint . --max-warnings 0 ${caches[1]}`),
  run(`npx prettier --check --log-level warn . ${caches[2]}`),
]);
process.exit(results.every(Boolean) ? 0 : 1);

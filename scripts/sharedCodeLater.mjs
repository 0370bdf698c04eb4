/**
 * Runs after the web build: node scripts/sharedCodeLater.mjs dist
 * The bundler lets the page load at its start what several later screens share. Here the page only names that file,
 * and `importApplication.web.ts` fetches it together with those screens.
 */
import {readFileSync, writeFileSync} from 'node:fs';
import {resolve} from 'node:path';
import {root} from './tools.mjs';

const page = resolve(root, process.argv[2] ?? 'dist', 'index.html');
const html = readFileSync(page, 'utf8');
const changed = html.replace(
  /<script src="([^"]*\/__common-[^"]*)" defer><\/script>/,
  '<link id="shared-code" rel="prefetch" as="script" href="$1" />',
);
if (changed === html) throw new Error(`${page} no longer loads the shared code as expected.`);
writeFileSync(page, changed);

/**
 * Runs after the web build, so that the first text shows sooner: node scripts/afterWebBuild.mjs dist
 */
import {readdirSync, readFileSync, writeFileSync} from 'node:fs';
import {join, resolve} from 'node:path';
import {gzipSync} from 'node:zlib';
import {require as load} from 'tsx/cjs/api';
import {root} from './tools.mjs';

const folder = resolve(root, process.argv[2] ?? 'dist');
/** Bytes, compressed. Whatever `src/app/startup/App.tsx` imports belongs to it, and so does what that imports. */
const LARGEST_FIRST_DOWNLOAD = 200_000;

function change(file, pattern, replacement) {
  const path = join(folder, file);
  const text = readFileSync(path, 'utf8');
  if (!pattern.test(text)) throw new Error(`${path} is not built as expected.`);
  writeFileSync(path, text.replace(pattern, replacement));
}

// The bundler lets the page load at its start what several later screens share. Here the page only names that file,
// and the one that comes after it; `importApplication.web.ts` runs them.
const scripts = '_expo/static/js/web';
const application = readdirSync(join(folder, scripts)).find(file => /^Application-\w+\.js$/.test(file));
if (!application) throw new Error(`There is no script of the application in ${folder}.`);
change(
  'index.html',
  /<script src="([^"]*\/__common-[^"]*)" defer><\/script>/,
  `<link id="shared-code" rel="prefetch" as="script" href="$1" />
  <link rel="prefetch" as="script" href="/${scripts}/${application}" />
  `,
);

// The framework catches some exceptions while it starts. For each a browser reads the functions again that are running,
// and called from the script itself that is the whole of it.
const [, program] = readFileSync(join(folder, 'index.html'), 'utf8').match(
  /<script src="([^"]*\/index-[^"]*)" defer>/,
);
change(program, /(?:^__r\(\d+\);\n?)+/m, calls => `queueMicrotask(() => {\n${calls}\n});\n`);

// Without a network the page has no other way to its texts.
const {languageCodes, english, textIn} = load('../src/catalogue/index.ts', import.meta.url);
const inLanguage = code => {
  const tables =
    code === 'en' ? english : Object.values(load(`../src/catalogue/languages/${code}`, import.meta.url));
  return [code, textIn(tables, 'net_connect_failed_tips')];
};
const texts = JSON.stringify(Object.fromEntries(languageCodes.map(inLanguage)));
change('index.html', /const texts = \{\};/, () => `const texts = ${texts};`);

const size = gzipSync(readFileSync(join(folder, program))).length;
if (size > LARGEST_FIRST_DOWNLOAD) throw new Error(`The first text now waits for ${size} bytes.`);

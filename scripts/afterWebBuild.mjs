/**
 * Makes the first page of a web build, the agreement, appear sooner: `node scripts/afterWebBuild.mjs dist`. Fails if
 * the first download is larger than `MAX_FIRST_DOWNLOAD`.
 */
import {readdirSync, readFileSync, writeFileSync} from 'node:fs';
import {join, resolve} from 'node:path';
import {gzipSync} from 'node:zlib';
import {require as load} from 'tsx/cjs/api';
import {root} from './tools.mjs';

const folder = resolve(root, process.argv[2] ?? 'dist');
/** In compressed bytes. The first download contains `src/app/startup/App.tsx` and everything that it imports. */
const MAX_FIRST_DOWNLOAD = 200_000;

function replaceInFile(file, pattern, replacement) {
  const path = join(folder, file);
  const text = readFileSync(path, 'utf8');
  if (!pattern.test(text)) throw new Error(`${path} does not contain the expected code.`);
  writeFileSync(path, text.replace(pattern, replacement));
}

// By default, the page first loads and executes the code that later screens share. Replace this script by links, which
// only make the browser prefetch it and the script of the application. `importApplication.web.ts` executes both later.
const scripts = '_expo/static/js/web';
const application = readdirSync(join(folder, scripts)).find(file => /^Application-\w+\.js$/.test(file));
if (!application) throw new Error(`There is no script of the application in ${folder}.`);
replaceInFile(
  'index.html',
  /<script src="([^"]*\/__common-[^"]*)" defer><\/script>/,
  `<link id="shared-code" rel="prefetch" as="script" href="$1" />
  <link rel="prefetch" as="script" href="/${scripts}/${application}" />
  `,
);

// The framework throws and catches exceptions while it starts. For each of them, the browser parses all functions on
// the call stack again. `queueMicrotask` keeps the functions of the whole script off the call stack.
const [, program] = readFileSync(join(folder, 'index.html'), 'utf8').match(
  /<script src="([^"]*\/index-[^"]*)" defer>/,
);
replaceInFile(program, /(?:^__r\(\d+\);\n?)+/m, calls => `queueMicrotask(() => {\n${calls}\n});\n`);

// Insert the connection error in all languages, because the page cannot load texts without a network connection.
const {languageCodes, englishMessageTables, findText} = load('../src/catalogue/index.ts', import.meta.url);
const getTranslation = code => {
  const tables =
    code === 'en'
      ? englishMessageTables
      : Object.values(load(`../src/catalogue/languages/${code}`, import.meta.url));
  return [code, findText(tables, 'net_connect_failed_tips')];
};
const texts = JSON.stringify(Object.fromEntries(languageCodes.map(getTranslation)));
replaceInFile('index.html', /const texts = \{\};/, () => `const texts = ${texts};`);

const size = gzipSync(readFileSync(join(folder, program))).length;
if (size > MAX_FIRST_DOWNLOAD)
  throw new Error(`The first download now has ${size} compressed bytes, which is too much.`);

/**
 * Measures the production build in a real browser, beside an empty application of the same framework in
 * the same run: the start, the JavaScript that is shipped and executed for its first text, what another language
 * costs, how the plant list opens and scrolls, and how fast a chart is drawn. The processor is slowed down to that
 * of a middling phone. At the end stands what is to be reached.
 */
import {spawn} from 'node:child_process';
import {mkdirSync, readFileSync, rmSync, symlinkSync, writeFileSync} from 'node:fs';
import {join} from 'node:path';
import {gzipSync} from 'node:zlib';
import {chromium} from '@playwright/test';
import {chartsPage, measureCharts} from './benchCharts.mjs';
import {measureLanguages} from './benchLanguages.mjs';
import {measurePlantPage} from './benchPlantPage.mjs';
import {measurePlants} from './benchPlants.mjs';
import {measureStart} from './benchStart.mjs';
import {SLOWDOWN, slowDown} from './benchTools.mjs';
import {findBrowser, installPackages, root, run} from './tools.mjs';

const PHONE = {viewport: {width: 412, height: 915}, locale: 'en-GB'};
const OUTPUT = '.cache/bench';

await installPackages();
const browser = await chromium.launch({executablePath: (await findBrowser()) || undefined});

const emptyApp = makeSmallApp('empty-app', {
  'index.js': `
    import {registerRootComponent} from 'expo';
    import {Text} from 'react-native';
    registerRootComponent(() => <Text>Hello</Text>);`,
});
const chartsApp = makeSmallApp('charts-page', chartsPage);
console.log('Building the applications ...');
const build = `npx expo export --platform web --output-dir ${OUTPUT} > /dev/null`;
if (!(await run(`${build} && node scripts/afterWebBuild.mjs ${OUTPUT}`))) process.exit(1);
const built = await Promise.all(
  [emptyApp, chartsApp].map(folder =>
    run(`cd ${folder} && npx expo export --platform web --output-dir dist > /dev/null`),
  ),
);
if (built.includes(false)) process.exit(1);

const servers = [
  start(['--import', 'tsx', 'service/main.ts']),
  start(['scripts/serve.mjs', '4020', OUTPUT]),
  start(['scripts/serve.mjs', '4021', join(emptyApp, 'dist')]),
  start(['scripts/serve.mjs', '4022', join(chartsApp, 'dist')]),
];
try {
  const measured = Promise.all(servers.map(listening)).then(measure);
  process.exitCode = await Promise.race([measured, ...servers.map(ended)]);
} finally {
  await browser.close();
  for (const server of servers) server.kill();
}

async function measure() {
  const applications = [
    {address: 'http://127.0.0.1:4020', firstText: 'Service Agreement and Privacy Policy'},
    {address: 'http://127.0.0.1:4021', firstText: 'Hello'},
  ];
  const launch = await measureStart(openPage, ...applications);
  const weights = [];
  for (const application of applications) weights.push(await weigh(application));

  const row = (name, values) => name.padEnd(42) + values.map(value => value.padStart(12)).join('');
  const time = (name, values) =>
    row(
      name,
      values.map(value => `${value} ms`),
    );
  const weight = (name, key) =>
    row(
      name,
      weights.map(one => `${one[key]} kB`),
    );
  console.log(`
${row('', ['Vantrelo', 'empty app'])}
${time('first launch to the first text', [launch.firstText, launch.empty])}
${time('  agreed at once, to the next page', [launch.nextPage])}
${time('signed in, to the first plant', [launch.firstPlant])}
${weight('JavaScript shipped for the first text', 'shipped')}
${weight('  the same, compressed', 'compressed')}
${weight('  executed', 'executed')}
${weight('JavaScript fetched afterwards', 'later')}`);

  const languages = await measureLanguages(openPage, 'http://127.0.0.1:4020');
  console.log(`
First screen in English after ${languages.english} ms, in German after ${languages.german} ms. A change to German takes ${languages.change} ms.`);

  const plants = await measurePlants(openPage, 'http://127.0.0.1:4020');
  console.log(`
First rows of the plant list: ${plants.few.time} ms with ${plants.few.plants} plants, ${plants.many.time} ms with ${plants.many.plants}.
Scrolling through ${plants.rows} of them: ${plants.frames} frames, ${plants.perSecond} a second,
longest ${plants.longest} ms, ${plants.late} later than 50 ms; longest task ${plants.longestTask} ms.`);

  const plant = await measurePlantPage(openPage, 'http://127.0.0.1:4020');
  console.log(`
Page of a plant: first value ${plant.first} ms after the tap, all after ${plant.all} ms and the service's own time.
While power flows: ${plant.perSecond} frames a second, longest ${plant.longest} ms.`);

  const ratio = value => (value / launch.empty).toFixed(1);
  const charts = await measureCharts(openPage, 'http://127.0.0.1:4022');
  console.log(`
${row('A day in six curves', ['Vantrelo', 'Chart.js'])}
${row(
  'from the data to the picture',
  charts.map(({picture}) => `${picture} ms`),
)}
${row(
  'longest frame under a finger',
  charts.map(({longest}) => `${longest} ms`),
)}
${row(
  'frames a second under a finger',
  charts.map(({perSecond}) => String(perSecond)),
)}

${row('To be reached', ['now', 'goal'])}
${row('first text, empty app = 1', [ratio(launch.firstText), '1.5'])}
${row('signed in, first plant, empty app = 1', [ratio(launch.firstPlant), '2.5'])}
${row('first download, compressed', [`${weights[0].compressed} kB`, '250 kB'])}
${row('tap on "Monitor" to the first plant', [`${plants.few.time} ms`, '700 ms'])}
${row('longest task while plants scroll', [`${plants.longestTask} ms`, '50 ms'])}

Medians in ${await browser.version()}, processor slowed down ${SLOWDOWN} times.`);
}

/** In a visit of its own, because counting slows the program down. */
async function weigh({address, firstText}) {
  const page = await openPage();
  await page.coverage.startJSCoverage();
  await page.goto(address);
  await page.getByText(firstText, {exact: true}).waitFor();
  const covered = await page.coverage.stopJSCoverage();
  // The others are fetched by these.
  const named = await page.evaluate(() =>
    [...document.querySelectorAll('script[defer]')].map(({src}) => src),
  );
  const scripts = covered.filter(({url}) => named.includes(url));
  // What is not needed at once is fetched when the browser has nothing else to do.
  await page.waitForTimeout(3000);
  const fetched = await page.evaluate(() =>
    performance
      .getEntriesByType('resource')
      .filter(({initiatorType}) => initiatorType === 'script')
      .map(({decodedBodySize}) => decodedBodySize),
  );
  await page.context().close();

  const kilobytes = bytes => Math.round(bytes / 1000);
  const shipped = sum(scripts.map(({source}) => Buffer.byteLength(source)));
  return {
    shipped: kilobytes(shipped),
    compressed: kilobytes(sum(scripts.map(({source}) => gzipSync(source).length))),
    executed: kilobytes(sum(scripts.map(executedBytes))),
    later: kilobytes(sum(fetched) - shipped),
  };
}

/** Of nested functions the innermost says whether a byte was run. */
function executedBytes({source, functions}) {
  const ran = new Uint8Array(source.length);
  const ranges = functions
    .flatMap(one => one.ranges)
    .sort((a, b) => b.endOffset - b.startOffset - a.endOffset + a.startOffset);
  for (const {startOffset, endOffset, count} of ranges) ran.fill(count > 0 ? 1 : 0, startOffset, endOffset);
  return sum(ran);
}

async function openPage(remembered) {
  const page = await (await browser.newContext({...PHONE, ...remembered})).newPage();
  await slowDown(page);
  return page;
}

/** An application beside this one, built by the same framework from the same packages. */
function makeSmallApp(name, sources) {
  const folder = join(root, '.cache', name);
  rmSync(folder, {recursive: true, force: true});
  mkdirSync(folder, {recursive: true});
  const {dependencies} = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8'));
  const used = ['expo', 'react', 'react-dom', 'react-native', 'react-native-web'];
  const files = {
    'package.json': JSON.stringify({
      name,
      main: 'index.js',
      dependencies: Object.fromEntries(used.map(each => [each, dependencies[each]])),
    }),
    'app.json': JSON.stringify({
      expo: {name, slug: name, experiments: {reactCompiler: true}, web: {output: 'single'}},
    }),
    ...sources,
  };
  for (const [file, content] of Object.entries(files)) writeFileSync(join(folder, file), content);
  symlinkSync(join(root, 'node_modules'), join(folder, 'node_modules'));
  return folder;
}

function start(parameters) {
  return spawn(process.execPath, parameters, {cwd: root, stdio: ['ignore', 'pipe', 'inherit']});
}

/** A server says when it does. Another program on its port would answer as well. */
function listening(server) {
  return new Promise(resolve => server.stdout.once('data', resolve));
}

/** One that cannot, such as when its port is taken, says why and ends. */
function ended(server) {
  return new Promise(resolve => server.once('exit', () => resolve(1)));
}

function sum(values) {
  return values.reduce((total, value) => total + value, 0);
}

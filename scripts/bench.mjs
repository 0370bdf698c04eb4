/**
 * Measures the production build in a real browser, beside an empty application of the same framework in
 * the same run: the time to the first screen, the JavaScript that is shipped and executed for it, what another
 * language costs, how the plant list opens and scrolls, and how fast a chart is drawn. The processor is slowed
 * down to that of a middling phone.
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
import {median, SLOWDOWN, slowDown} from './benchTools.mjs';
import {findBrowser, installPackages, root, run} from './tools.mjs';

const RUNS = 7;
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
if (!(await run(`${build} && node scripts/sharedCodeLater.mjs ${OUTPUT}`))) process.exit(1);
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
await Promise.all([4010, 4020, 4021, 4022].map(reachable));

try {
  const applications = [
    {address: 'http://127.0.0.1:4020', firstText: 'Agree and continue', visits: []},
    {address: 'http://127.0.0.1:4021', firstText: 'Hello', visits: []},
  ];
  // By turns, so that whatever else the machine does meets both.
  for (let index = 0; index < RUNS; index++) {
    for (const application of applications) application.visits.push(await visit(application));
  }
  const weights = [];
  for (const application of applications) weights.push(await weigh(application));

  const row = (name, values) => name.padEnd(34) + values.map(value => value.padStart(12)).join('');
  const time = (name, key) =>
    row(
      name,
      applications.map(({visits}) => `${median(visits.map(one => one[key]))} ms`),
    );
  const weight = (name, key) =>
    row(
      name,
      weights.map(one => `${one[key]} kB`),
    );
  console.log(`
${row('', ['Vantrelo', 'empty app'])}
${time('first paint', 'paint')}
${time('first screen that can be used', 'usable')}
${weight('JavaScript shipped for it', 'shipped')}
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
longest ${plants.longest} ms, ${plants.late} later than 50 ms.`);

  const plant = await measurePlantPage(openPage, 'http://127.0.0.1:4020');
  console.log(`
Page of a plant: first value ${plant.first} ms after the tap, all after ${plant.all} ms and the service's own time.
While power flows: ${plant.perSecond} frames a second, longest ${plant.longest} ms.`);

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

Median of ${RUNS} runs in ${await browser.version()}, processor slowed down ${SLOWDOWN} times.`);
} finally {
  await browser.close();
  for (const server of servers) server.kill();
}

/** One first visit: nothing cached, nothing stored. */
async function visit({address, firstText}) {
  const page = await openPage();
  await page.goto(address);
  await page.getByText(firstText, {exact: true}).waitFor();
  const times = await page.evaluate(() => ({
    usable: Math.round(performance.now()),
    paint: Math.round(performance.getEntriesByName('first-contentful-paint')[0]?.startTime ?? NaN),
  }));
  await page.context().close();
  return times;
}

/** In a visit of its own, because counting slows the program down. */
async function weigh({address, firstText}) {
  const page = await openPage();
  await page.coverage.startJSCoverage();
  await page.goto(address);
  await page.getByText(firstText, {exact: true}).waitFor();
  const scripts = await page.coverage.stopJSCoverage();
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

async function openPage() {
  const page = await (await browser.newContext(PHONE)).newPage();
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
  return spawn(process.execPath, parameters, {cwd: root, stdio: ['ignore', 'ignore', 'inherit']});
}

async function reachable(port) {
  for (let attempt = 0; attempt < 100; attempt++) {
    if (await fetch(`http://127.0.0.1:${port}/`).catch(() => false)) return;
    await new Promise(resolve => setTimeout(resolve, 100));
  }
  throw new Error(`Nothing answers on port ${port}.`);
}

function sum(values) {
  return values.reduce((total, value) => total + value, 0);
}

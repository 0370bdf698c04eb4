/**
 * Measures the production build in a browser with the CPU speed of a mid-range phone: the start, the size of the
 * scripts, the change of the language, the plant list, the page of a plant, and the charts. For comparison, also
 * measures an empty application with the same framework. Finally prints the current values beside the goals.
 */
import {spawn} from 'node:child_process';
import {mkdirSync, readFileSync, rmSync, symlinkSync, writeFileSync} from 'node:fs';
import {join} from 'node:path';
import {gzipSync} from 'node:zlib';
import {chromium} from '@playwright/test';
import {chartComparisonFiles, measureCharts} from './measureCharts.mjs';
import {measureLanguageLoading} from './measureLanguageLoading.mjs';
import {measurePlantList} from './measurePlantList.mjs';
import {measurePlantPage} from './measurePlantPage.mjs';
import {measureStart} from './measureStart.mjs';
import {CPU_SLOWDOWN, slowDownCpu} from './measuringTools.mjs';
import {findBrowser, installPackages, root, runCommand} from './tools.mjs';

const PHONE = {viewport: {width: 412, height: 915}, locale: 'en-GB'};
const OUTPUT = '.cache/bench';

await installPackages();
const browser = await chromium.launch({executablePath: (await findBrowser()) || undefined});

const emptyApp = createSmallApp('empty-app', {
  'index.js': `
    import {registerRootComponent} from 'expo';
    import {Text} from 'react-native';
    registerRootComponent(() => <Text>Hello</Text>);`,
});
const chartsApp = createSmallApp('charts-page', chartComparisonFiles);
console.log('Building the applications ...');
const build = `npx expo export --platform web --output-dir ${OUTPUT} > /dev/null`;
if (!(await runCommand(`${build} && node scripts/afterWebBuild.mjs ${OUTPUT}`))) process.exit(1);
const built = await Promise.all(
  [emptyApp, chartsApp].map(folder =>
    runCommand(`cd ${folder} && npx expo export --platform web --output-dir dist > /dev/null`),
  ),
);
if (built.includes(false)) process.exit(1);

const servers = [
  startServer(['--import', 'tsx', 'service/main.ts']),
  startServer(['scripts/serve.mjs', '4020', OUTPUT]),
  startServer(['scripts/serve.mjs', '4021', join(emptyApp, 'dist')]),
  startServer(['scripts/serve.mjs', '4022', join(chartsApp, 'dist')]),
];
try {
  const measured = Promise.all(servers.map(waitForStart)).then(measure);
  process.exitCode = await Promise.race([measured, ...servers.map(waitForEnd)]);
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
  const sizes = [];
  for (const application of applications) sizes.push(await measureScripts(application));

  const row = (name, values) => name.padEnd(42) + values.map(value => value.padStart(12)).join('');
  const time = (name, values) =>
    row(
      name,
      values.map(value => `${value} ms`),
    );
  const size = (name, key) =>
    row(
      name,
      sizes.map(one => `${one[key]} kB`),
    );
  console.log(`
${row('', ['Vantrelo', 'empty app'])}
${time('first start, until the first text', [launch.firstText, launch.empty])}
${time('  until the next page, if agreed at once', [launch.nextPage])}
${time('later start, until the first plant', [launch.firstPlant])}
${size('JavaScript loaded for the first text', 'shipped')}
${size('  compressed', 'compressed')}
${size('  executed', 'executed')}
${size('JavaScript loaded afterwards', 'later')}`);

  const languages = await measureLanguageLoading(openPage, 'http://127.0.0.1:4020');
  console.log(`
First text in English after ${languages.english} ms, in German after ${languages.german} ms. The change to German takes ${languages.change} ms.`);

  const plants = await measurePlantList(openPage, 'http://127.0.0.1:4020');
  console.log(`
First rows of the plant list: ${plants.few.time} ms with ${plants.few.plants} plants, ${plants.many.time} ms with ${plants.many.plants}.
Scrolling through ${plants.rows} plants: ${plants.frames} frames, ${plants.perSecond} per second, the longest ${plants.longest} ms,
${plants.late} longer than 50 ms. Longest task: ${plants.longestTask} ms.`);

  const plant = await measurePlantPage(openPage, 'http://127.0.0.1:4020');
  console.log(`
Page of a plant: first value after ${plant.first} ms, all values after ${plant.all} ms without the response times.
Energy-flow animation: ${plant.perSecond} frames per second, the longest ${plant.longest} ms.`);

  const ratio = value => (value / launch.empty).toFixed(1);
  const charts = await measureCharts(openPage, 'http://127.0.0.1:4022');
  console.log(`
${row('Chart of a day with six curves', ['Vantrelo', 'Chart.js'])}
${row(
  'from the data to the visible chart',
  charts.map(({picture}) => `${picture} ms`),
)}
${row(
  'longest frame while a finger moves',
  charts.map(({longest}) => `${longest} ms`),
)}
${row(
  'frames per second while a finger moves',
  charts.map(({perSecond}) => String(perSecond)),
)}

${row('Goals', ['now', 'goal'])}
${row('first text, relative to the empty app', [ratio(launch.firstText), '1.5'])}
${row('first plant, relative to the empty app', [ratio(launch.firstPlant), '2.5'])}
${row('first download, compressed', [`${sizes[0].compressed} kB`, '250 kB'])}
${row('tap on "Monitor", until the first plant', [`${plants.few.time} ms`, '700 ms'])}
${row('longest task while scrolling the plants', [`${plants.longestTask} ms`, '50 ms'])}

Medians in Chromium ${await browser.version()}, with a CPU that is ${CPU_SLOWDOWN} times slower.`);
}

/**
 * Returns the sizes of an application's scripts in kB. This needs a separate start of the application, because the
 * browser is slower while it records which code is executed.
 */
async function measureScripts({address, firstText}) {
  const page = await openPage();
  await page.coverage.startJSCoverage();
  await page.goto(address);
  await page.getByText(firstText, {exact: true}).waitFor();
  const covered = await page.coverage.stopJSCoverage();
  // Measure the scripts that the HTML file names. They load all others.
  const named = await page.evaluate(() =>
    [...document.querySelectorAll('script[defer]')].map(({src}) => src),
  );
  const scripts = covered.filter(({url}) => named.includes(url));
  // Some scripts are only loaded when the browser is idle.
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

/**
 * Returns how many bytes of a script were executed. The ranges of the coverage report can be nested: the innermost
 * range decides whether a byte was executed.
 */
function executedBytes({source, functions}) {
  const ran = new Uint8Array(source.length);
  const ranges = functions
    .flatMap(one => one.ranges)
    .sort((a, b) => b.endOffset - b.startOffset - a.endOffset + a.startOffset);
  for (const {startOffset, endOffset, count} of ranges) ran.fill(count > 0 ? 1 : 0, startOffset, endOffset);
  return sum(ran);
}

/** Opens a page in a new browser context, with the CPU speed of a phone. */
async function openPage(options) {
  const page = await (await browser.newContext({...PHONE, ...options})).newPage();
  await slowDownCpu(page);
  return page;
}

/** Creates the project of a small application with the same framework and packages. Returns its folder. */
function createSmallApp(name, sources) {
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

function startServer(parameters) {
  return spawn(process.execPath, parameters, {cwd: root, stdio: ['ignore', 'pipe', 'inherit']});
}

/**
 * Resolves when the server prints that it is listening. A successful request would not prove this, because another
 * program may respond on the same port.
 */
function waitForStart(server) {
  return new Promise(resolve => server.stdout.once('data', resolve));
}

/**
 * Resolves to the exit code 1 if a server ends, for example because its port is in use. The server prints the reason
 * itself.
 */
function waitForEnd(server) {
  return new Promise(resolve => server.once('exit', () => resolve(1)));
}

function sum(values) {
  return values.reduce((total, value) => total + value, 0);
}

/**
 * Compares the application's chart of a day with the same chart by Chart.js: the time until it is visible, and the
 * frame times while a finger moves over it.
 */
import {join} from 'node:path';
import {measureFrames, median, summariseFrames} from './measuringTools.mjs';
import {root} from './tools.mjs';

const RUNS = 5;
const TOUCH_TIME = 5000;
const STEP_TIME = 16;

/**
 * The files of a small application that only shows the chart comparison. It is separate, so that the real application
 * does not contain Chart.js.
 */
export const chartComparisonFiles = {
  'index.js': `import '${join(root, 'scripts/chartComparisonPage')}';`,
  'tsconfig.json': JSON.stringify({compilerOptions: {paths: {'@/*': [join(root, 'src/*')]}}}),
  'metro.config.js': `
    const config = require('expo/metro-config').getDefaultConfig(__dirname);
    config.watchFolders = ['src', 'scripts', 'node_modules'].map(name => ${JSON.stringify(root)} + '/' + name);
    module.exports = config;`,
};

/** Returns the measured times of both charts. `openPage` has to open a page with the CPU speed of a phone. */
export async function measureCharts(openPage, address) {
  const charts = [
    {draw: 'drawOwn', times: []},
    {draw: 'drawLibrary', times: []},
  ];
  // Alternate between the charts, so that other programs on the machine slow down both equally.
  for (let index = 0; index < RUNS; index++) {
    for (const {draw, times} of charts) {
      const page = await open(openPage, address);
      times.push(await page.evaluate(measureDrawing, draw));
      await page.context().close();
    }
  }
  const frames = [];
  for (const {draw} of charts) frames.push(await moveFinger(await open(openPage, address), draw));
  return charts.map(({times}, index) => ({
    picture: median(times),
    ...frames[index],
  }));
}

async function open(openPage, address) {
  const page = await openPage();
  // Turn off animations, so that the first frame already shows the complete chart.
  await page.emulateMedia({reducedMotion: 'reduce'});
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setTouchEmulationEnabled', {enabled: true});
  await page.goto(address);
  await page.waitForFunction(() => 'drawOwn' in window);
  await page.waitForTimeout(300);
  return page;
}

/** Runs in the browser. Returns the milliseconds until all curves are visible. */
async function measureDrawing(draw) {
  const nextFrame = () => new Promise(resolve => requestAnimationFrame(resolve));
  const isDrawn = () =>
    document.querySelector('canvas') ?? document.querySelectorAll('path[stroke-linecap]').length >= 6;
  await nextFrame();
  const began = performance.now();
  window[draw]();
  while (!isDrawn()) await nextFrame();
  await nextFrame();
  return performance.now() - began;
}

async function moveFinger(page, draw) {
  await page.evaluate(measureDrawing, draw);
  const devtools = await page.context().newCDPSession(page);
  const finger = (type, ...touchPoints) => devtools.send('Input.dispatchTouchEvent', {type, touchPoints});
  const measured = page.evaluate(measureFrames, TOUCH_TIME);
  let isMoving = true;
  const moved = measured.then(() => (isMoving = false));
  await finger('touchStart', {x: 60, y: 100});
  for (let step = 0; isMoving; step++) {
    await finger('touchMove', {x: 180 + 120 * Math.sin(step / 25 - Math.PI / 2), y: 100});
    await page.waitForTimeout(STEP_TIME);
  }
  await moved;
  if (!(await page.evaluate(() => window.isPointShown())))
    throw new Error('The chart shows no values for the finger.');
  await finger('touchEnd');
  const times = await measured;
  await page.context().close();
  return summariseFrames(times);
}

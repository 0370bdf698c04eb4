/**
 * Measures the chart of a day with six series, beside the same chart of a well-known library: the time from
 * the records to the picture, and the frames while a finger moves over it.
 */
import {join} from 'node:path';
import {median, smoothness, watchFrames} from './benchTools.mjs';
import {root} from './tools.mjs';

const RUNS = 5;
const TOUCH_TIME = 5000;
const STEP_TIME = 16;

/** A page of its own, so that the application carries neither it nor the library. */
export const chartsPage = {
  'index.js': `import '${join(root, 'scripts/benchChartsPage')}';`,
  'tsconfig.json': JSON.stringify({compilerOptions: {paths: {'@/*': [join(root, 'src/*')]}}}),
  'metro.config.js': `
    const config = require('expo/metro-config').getDefaultConfig(__dirname);
    config.watchFolders = ['src', 'scripts', 'node_modules'].map(name => ${JSON.stringify(root)} + '/' + name);
    module.exports = config;`,
};

/** `openPage` gives a page on a slowed-down processor. */
export async function measureCharts(openPage, address) {
  const charts = [
    {draw: 'drawOwn', times: []},
    {draw: 'drawLibrary', times: []},
  ];
  // By turns, so that whatever else the machine does meets both.
  for (let index = 0; index < RUNS; index++) {
    for (const {draw, times} of charts) {
      const page = await open(openPage, address);
      times.push(await page.evaluate(timeToPicture, draw));
      await page.context().close();
    }
  }
  const frames = [];
  for (const {draw} of charts) frames.push(await touch(await open(openPage, address), draw));
  return charts.map(({times}, index) => ({
    picture: median(times),
    ...frames[index],
  }));
}

async function open(openPage, address) {
  const page = await openPage();
  // Both charts stand still, so that the first picture is the whole one.
  await page.emulateMedia({reducedMotion: 'reduce'});
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setTouchEmulationEnabled', {enabled: true});
  await page.goto(address);
  await page.waitForFunction(() => 'drawOwn' in window);
  await page.waitForTimeout(300);
  return page;
}

/** Runs in the browser: until the frame after the one in which all curves are there. */
async function timeToPicture(draw) {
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

async function touch(page, draw) {
  await page.evaluate(timeToPicture, draw);
  const devtools = await page.context().newCDPSession(page);
  const finger = (type, ...touchPoints) => devtools.send('Input.dispatchTouchEvent', {type, touchPoints});
  const measured = page.evaluate(watchFrames, TOUCH_TIME);
  let isMoving = true;
  const moved = measured.then(() => (isMoving = false));
  await finger('touchStart', {x: 60, y: 100});
  for (let step = 0; isMoving; step++) {
    await finger('touchMove', {x: 180 + 120 * Math.sin(step / 25 - Math.PI / 2), y: 100});
    await page.waitForTimeout(STEP_TIME);
  }
  await moved;
  if (!(await page.evaluate(() => window.isPointShown()))) throw new Error('The finger shows no values.');
  await finger('touchEnd');
  const times = await measured;
  await page.context().close();
  return smoothness(times);
}

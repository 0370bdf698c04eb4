/**
 * Measures the plant list: how soon its first rows show with few plants and with very many, and the frames
 * while one scrolls through 1,000 of them.
 */
import {spawn} from 'node:child_process';
import {median, signIn, slowDown, smoothness, speedUp} from './benchTools.mjs';
import {root} from './tools.mjs';

const RUNS = 3;
const FEW = {plants: 20, ports: {4010: 4030, 4011: 4031}, times: []};
const MANY = {plants: 10_000, ports: {4010: 4032, 4011: 4033}, times: []};
const ROWS = 1000;
const PATIENCE = 180_000;
/** Points for each frame, which is as fast as a thumb throws the list. */
const STEP = 120;

/** `openPage` gives a page on a slowed-down processor. */
export async function measurePlants(openPage, address) {
  const services = [FEW, MANY].map(startService);
  try {
    await Promise.all([FEW, MANY].map(({ports}) => reachable(ports[4011])));
    // By turns, so that whatever else the machine does meets both.
    for (let index = 0; index < RUNS; index++) {
      for (const installation of [FEW, MANY]) {
        const page = await openHome(openPage, address, installation);
        installation.times.push(await page.evaluate(timeToFirstRow));
        await page.context().close();
      }
    }
    const page = await openHome(openPage, address, MANY);
    await page.evaluate(timeToFirstRow);
    await speedUp(page);
    const height = await page.evaluate(loadRows, {rows: ROWS, patience: PATIENCE});
    await slowDown(page);
    const {times, longestTask} = await page.evaluate(scrollThrough, {height, step: STEP});
    await page.context().close();
    return {
      rows: ROWS,
      few: {plants: FEW.plants, time: median(FEW.times)},
      many: {plants: MANY.plants, time: median(MANY.times)},
      frames: times.length,
      late: times.filter(time => time > 50).length,
      longestTask,
      ...smoothness(times),
    };
  } finally {
    for (const service of services) service.kill();
  }
}

function startService({plants, ports}) {
  return spawn(process.execPath, ['--import', 'tsx', 'service/main.ts'], {
    cwd: root,
    stdio: ['ignore', 'ignore', 'inherit'],
    env: {
      ...process.env,
      VANTRELO_PLANTS: String(plants),
      VANTRELO_PORT_CHINA: String(ports[4010]),
      VANTRELO_PORT_INTERNATIONAL: String(ports[4011]),
    },
  });
}

async function reachable(port) {
  while (!(await fetch(`http://127.0.0.1:${port}/`).catch(() => false))) {
    await new Promise(resolve => setTimeout(resolve, 100));
  }
}

/** The application knows one address for each data centre; here it gets the answers of this installation. */
async function openHome(openPage, address, {ports}) {
  const page = await openPage();
  for (const [known, port] of Object.entries(ports)) {
    await page.route(`http://127.0.0.1:${known}/**`, route =>
      route.continue({url: route.request().url().replace(known, port)}),
    );
  }
  await signIn(page, address, 'installer@vantrelo.test');
  await page.getByRole('tab', {name: 'Monitor'}).waitFor();
  // What follows a sign-in is no part of the list.
  await page.waitForTimeout(2000);
  await slowDown(page);
  return page;
}

/** Runs in the browser: from the press on the tab to the frame that shows plants. */
async function timeToFirstRow() {
  const tab = [...document.querySelectorAll('[role=tab]')].find(({textContent}) => textContent === 'Monitor');
  const began = performance.now();
  tab.click();
  while (!document.querySelector('[role=checkbox][aria-label^=Following]')) {
    await new Promise(resolve => requestAnimationFrame(resolve));
  }
  return performance.now() - began;
}

/** Runs in the browser: gives the height of that many rows, and leaves the list at its top. */
async function loadRows({rows, patience}) {
  const pause = time => new Promise(resolve => setTimeout(resolve, time));
  const stars = [...document.querySelectorAll('[role=checkbox][aria-label^=Following]')];
  const [first, second] = stars.map(star => star.getBoundingClientRect().top);
  const height = rows * (second - first);
  const list = [...document.querySelectorAll('div')]
    .filter(element => /auto|scroll/.test(getComputedStyle(element).overflowY))
    .findLast(element => element.contains(stars[0]));
  const began = performance.now();
  while (list.scrollHeight < height) {
    if (performance.now() - began > patience) throw new Error('The list does not grow.');
    list.scrollTop = list.scrollHeight;
    await pause(50);
  }
  list.scrollTop = 0;
  await pause(1000);
  window.measuredList = list;
  return height;
}

/** Runs in the browser: how long each frame takes, and the longest piece of work between them. */
async function scrollThrough({height, step}) {
  let longestTask = 0;
  const tasks = new PerformanceObserver(list => {
    longestTask = Math.max(longestTask, ...list.getEntries().map(({duration}) => Math.round(duration)));
  });
  // Shorter ones are not reported.
  tasks.observe({type: 'longtask'});
  const nextFrame = () => new Promise(resolve => requestAnimationFrame(resolve));
  const list = window.measuredList;
  const times = [];
  let before = await nextFrame();
  while (list.scrollTop + list.clientHeight < height) {
    list.scrollTop += step;
    const now = await nextFrame();
    times.push(now - before);
    before = now;
  }
  return {times, longestTask};
}

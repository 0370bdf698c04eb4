/**
 * Measures the plant list: the time until the first rows are visible, with few and with many plants, and the frame
 * times while it scrolls through 1,000 plants.
 */
import {spawn} from 'node:child_process';
import {median, signIn, slowDownCpu, restoreCpuSpeed, summariseFrames} from './measuringTools.mjs';
import {root} from './tools.mjs';

const RUNS = 3;
const FEW = {plants: 20, ports: {4010: 4030, 4011: 4031}, times: []};
const MANY = {plants: 10_000, ports: {4010: 4032, 4011: 4033}, times: []};
const ROWS = 1000;
/** The longest time for loading `ROWS` plants, in milliseconds. */
const LOAD_TIMEOUT = 180_000;
/** Pixels per frame, as fast as after a quick swipe. */
const SCROLL_STEP = 120;

/** Returns the measured times. `openPage` has to open a page with the CPU speed of a phone. */
export async function measurePlantList(openPage, address) {
  const services = [FEW, MANY].map(startService);
  try {
    await Promise.all([FEW, MANY].map(({ports}) => waitUntilReachable(ports[4011])));
    // Alternate between the services, so that other programs on the machine slow down both equally.
    for (let index = 0; index < RUNS; index++) {
      for (const installation of [FEW, MANY]) {
        const page = await openHome(openPage, address, installation);
        installation.times.push(await page.evaluate(measureFirstRow));
        await page.context().close();
      }
    }
    const page = await openHome(openPage, address, MANY);
    await page.evaluate(measureFirstRow);
    await restoreCpuSpeed(page);
    const height = await page.evaluate(loadRows, {rows: ROWS, timeout: LOAD_TIMEOUT});
    await slowDownCpu(page);
    const {times, longestTask} = await page.evaluate(scrollThrough, {height, step: SCROLL_STEP});
    await page.context().close();
    return {
      rows: ROWS,
      few: {plants: FEW.plants, time: median(FEW.times)},
      many: {plants: MANY.plants, time: median(MANY.times)},
      frames: times.length,
      late: times.filter(time => time > 50).length,
      longestTask,
      ...summariseFrames(times),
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

async function waitUntilReachable(port) {
  while (!(await fetch(`http://127.0.0.1:${port}/`).catch(() => false))) {
    await new Promise(resolve => setTimeout(resolve, 100));
  }
}

/**
 * Signs in to a service. The application sends its requests to the ports 4010 and 4011, so redirect them to the ports
 * of the service.
 */
async function openHome(openPage, address, {ports}) {
  const page = await openPage();
  for (const [known, port] of Object.entries(ports)) {
    await page.route(`http://127.0.0.1:${known}/**`, route =>
      route.continue({url: route.request().url().replace(known, port)}),
    );
  }
  await signIn(page, address, 'installer@vantrelo.test');
  await page.getByRole('tab', {name: 'Monitor'}).waitFor();
  // Wait until the requests after the sign-in have ended, because they would slow down the plant list.
  await page.waitForTimeout(2000);
  await slowDownCpu(page);
  return page;
}

/** Runs in the browser. Returns the milliseconds between the press on the tab and the first frame with plants. */
async function measureFirstRow() {
  const tab = [...document.querySelectorAll('[role=tab]')].find(({textContent}) => textContent === 'Monitor');
  const began = performance.now();
  tab.click();
  while (!document.querySelector('[role=checkbox][aria-label^=Following]')) {
    await new Promise(resolve => requestAnimationFrame(resolve));
  }
  return performance.now() - began;
}

/**
 * Runs in the browser. Scrolls down until the number of plants in `rows` is loaded, and back to the top. Returns the
 * height of these rows in pixels.
 */
async function loadRows({rows, timeout}) {
  const pause = time => new Promise(resolve => setTimeout(resolve, time));
  const stars = [...document.querySelectorAll('[role=checkbox][aria-label^=Following]')];
  const [first, second] = stars.map(star => star.getBoundingClientRect().top);
  const height = rows * (second - first);
  const list = [...document.querySelectorAll('div')]
    .filter(element => /auto|scroll/.test(getComputedStyle(element).overflowY))
    .findLast(element => element.contains(stars[0]));
  const began = performance.now();
  while (list.scrollHeight < height) {
    if (performance.now() - began > timeout) throw new Error('The list does not grow.');
    list.scrollTop = list.scrollHeight;
    await pause(50);
  }
  list.scrollTop = 0;
  await pause(1000);
  window.measuredList = list;
  return height;
}

/** Runs in the browser. Returns the duration of each frame, and of the longest task, in milliseconds. */
async function scrollThrough({height, step}) {
  let longestTask = 0;
  const tasks = new PerformanceObserver(list => {
    longestTask = Math.max(longestTask, ...list.getEntries().map(({duration}) => Math.round(duration)));
  });
  // Browsers only report tasks that take at least 50 ms.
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

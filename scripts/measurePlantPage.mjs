/**
 * Measures the page of a plant: the time until its values are visible, and the frame times of the energy-flow
 * animation.
 */
import {measureFrames, median, signIn, slowDownCpu, summariseFrames} from './measuringTools.mjs';

const RUNS = 3;
const FLOW_TIME = 5000;
const PLANT = 'Marsh family home';

/** Returns the measured times. `openPage` has to open a page with the CPU speed of a phone. */
export async function measurePlantPage(openPage, address) {
  const openings = [];
  let frames;
  for (let index = 0; index < RUNS; index++) {
    const page = await openList(openPage, address);
    openings.push(await page.evaluate(openPlant, PLANT));
    if (index === 0) {
      await page.waitForTimeout(2000);
      frames = await page.evaluate(measureFrames, FLOW_TIME);
    }
    await page.context().close();
  }
  return {
    first: median(openings.map(({first}) => first)),
    all: median(openings.map(({all}) => all)),
    ...summariseFrames(frames),
  };
}

async function openList(openPage, address) {
  const page = await openPage();
  await signIn(page, address, 'owner@vantrelo.test');
  await page.getByRole('button', {name: PLANT}).waitFor();
  // Wait for the scripts that are only loaded when the list is visible.
  await page.waitForTimeout(2000);
  await slowDownCpu(page);
  return page;
}

/**
 * Runs in the browser. Opens a plant, and returns two times in milliseconds: `first` until the first power value is
 * visible, and `all` until all four are visible. `all` does not include the response times of the service.
 */
async function openPlant(name) {
  const nextFrame = () => new Promise(resolve => requestAnimationFrame(resolve));
  /** Returns how many parts of the energy-flow diagram show their power. */
  const countValues = () =>
    [...document.querySelectorAll('div[dir=auto] + div[dir=auto]')].filter(
      title =>
        ['Power production', 'Power consumption', 'Battery', 'Power grid'].includes(title.textContent) &&
        /^[\d.]+ [kMG]?W$/.test(title.previousElementSibling.textContent),
    ).length;
  const waitForValues = async count => {
    while (countValues() < count) await nextFrame();
    await nextFrame();
    return performance.now();
  };
  const began = performance.now();
  document.querySelector(`[role=button][aria-label^="${name}"]`).click();
  const first = (await waitForValues(1)) - began;
  const end = await waitForValues(4);

  // The page sends these groups of requests one after the other. Subtract the longest response time of each group.
  const chain = [/station\/\d+$/, /metering|energy-saved/, /(fast|operating)\/system/];
  const requests = performance.getEntriesByType('resource').filter(({startTime}) => startTime >= began);
  const waited = chain.map(path => {
    const times = requests
      .filter(request => path.test(new URL(request.name).pathname) && request.responseEnd <= end)
      .map(request => request.responseEnd - request.startTime);
    return Math.max(0, ...times);
  });
  return {first, all: end - began - waited.reduce((total, time) => total + time)};
}

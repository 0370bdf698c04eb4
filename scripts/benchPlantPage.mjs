/**
 * Measures the page of a plant: how soon its values show after the tap, without the time that the service
 * takes, and how even the frames are while power flows through the picture.
 */
import {median, signIn, slowDown, smoothness, watchFrames} from './benchTools.mjs';

const RUNS = 3;
const FLOW_TIME = 5000;
const PLANT = 'Marsh family home';

/** `openPage` gives a page on a slowed-down processor. */
export async function measurePlantPage(openPage, address) {
  const openings = [];
  let frames;
  for (let index = 0; index < RUNS; index++) {
    const page = await openList(openPage, address);
    openings.push(await page.evaluate(openPlant, PLANT));
    if (index === 0) {
      await page.waitForTimeout(2000);
      frames = await page.evaluate(watchFrames, FLOW_TIME);
    }
    await page.context().close();
  }
  return {
    first: median(openings.map(({first}) => first)),
    all: median(openings.map(({all}) => all)),
    ...smoothness(frames),
  };
}

async function openList(openPage, address) {
  const page = await openPage();
  await signIn(page, address, 'owner@vantrelo.test');
  await page.getByRole('button', {name: PLANT}).waitFor();
  // The rest of the application is fetched when the list is there.
  await page.waitForTimeout(2000);
  await slowDown(page);
  return page;
}

/** Runs in the browser. */
async function openPlant(name) {
  const nextFrame = () => new Promise(resolve => requestAnimationFrame(resolve));
  /** Places of the picture whose power is known. */
  const countValues = () =>
    [...document.querySelectorAll('div[dir=auto] + div[dir=auto]')].filter(
      title =>
        ['Power production', 'Power consumption', 'Battery', 'Power grid'].includes(title.textContent) &&
        /^[\d.]+ [kMG]?W$/.test(title.previousElementSibling.textContent),
    ).length;
  const until = async count => {
    while (countValues() < count) await nextFrame();
    await nextFrame();
    return performance.now();
  };
  const began = performance.now();
  document.querySelector(`[role=button][aria-label^="${name}"]`).click();
  const first = (await until(1)) - began;
  const end = await until(4);

  // Each request waits for the one before it.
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

/** Steps that wait for the application, so that the result of a journey does not depend on the speed of the machine. */
import type {Page} from '@playwright/test';
import {expect} from './fixtures';

/**
 * Stops the clock of the page, about a second later. After that, only `page.clock.runFor` advances it. Tries again if a
 * slow machine has already passed the time at which the clock should stop.
 */
export const stopClock = (page: Page) =>
  expect(async () => page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000))).toPass();

/**
 * Waits for the responses to all requests that the page has sent so far. `waitForLoadState('networkidle')` does not: it
 * returns immediately if the page has been idle before.
 */
export const waitForResponses = async (page: Page) =>
  Promise.all((await page.requests()).map(request => request.response()));

/** Steps that wait for the application, so that the result of a journey does not depend on the speed of the machine. */
import type {Page} from '@playwright/test';
import {expect} from './fixtures';

/**
 * Stops the clock of the page about a second ahead. Then it only advances by `page.clock.runFor`. On a busy machine,
 * that time may be over when the request arrives: the first attempt stops the clock and fails, the second one succeeds.
 */
export const stopClock = (page: Page) =>
  expect(async () => page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000))).toPass();

/**
 * Waits for the responses to all requests that the page has sent so far. `waitForLoadState('networkidle')` does not:
 * after the first time, it returns immediately.
 */
export async function waitForResponses(page: Page) {
  const responses = await Promise.all((await page.requests()).map(request => request.response()));
  await Promise.all(responses.map(response => response?.finished()));
}

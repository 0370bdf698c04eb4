import {defineConfig} from '@playwright/test';

const browser = process.env.VANTRELO_BROWSER;
const port = process.env.VANTRELO_PORT_JOURNEYS ?? '4020';
const address = `http://127.0.0.1:${port}`;

/** Runs the journeys in `e2e/` through the web build, in a window of the size of a phone. */
export default defineConfig({
  testDir: 'e2e',
  outputDir: '.cache/journeys',
  fullyParallel: true,
  workers: 4,
  // Milliseconds. Long enough for a busy machine.
  timeout: 180_000,
  expect: {timeout: 20_000},
  retries: process.env.CI ? 1 : 0,
  reporter: [
    ['list'],
    ['json', {outputFile: process.env.PLAYWRIGHT_JSON_OUTPUT_NAME ?? '.cache/journeys.json'}],
  ],
  use: {
    baseURL: address,
    viewport: {width: 375, height: 667},
    locale: 'en-GB',
    actionTimeout: 30_000,
    launchOptions: {
      executablePath: browser || undefined,
      // Otherwise, sandboxed frames run in a process of their own, and their requests do not reach the journey's
      // service.
      args: ['--disable-site-isolation-trials'],
    },
    trace: 'retain-on-failure',
  },
  webServer: {
    command: `node scripts/serve.mjs ${port}`,
    url: address,
    reuseExistingServer: !process.env.CI,
  },
});

/** Journeys through the web build, on a phone-sized page, each with a demonstration service of its own. */
import {defineConfig} from '@playwright/test';

const browser = process.env.VANTRELO_BROWSER;
const port = process.env.VANTRELO_PORT_JOURNEYS ?? '4020';
const address = `http://127.0.0.1:${port}`;

export default defineConfig({
  testDir: 'e2e',
  outputDir: '.cache/journeys',
  fullyParallel: true,
  workers: 4,
  // Room for a busy machine. A journey that passes is no slower for it.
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
      // Requests of a sandboxed frame reach the journey's own service only from the page's process.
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

/**
 * What every journey starts from: a fresh phone-sized page, and a private service behind it, so that
 * journeys run side by side without meeting each other's data.
 */
import {test as base, expect, type Page} from '@playwright/test';
import {createService} from '../service/app';
import {Installation} from '../service/installation';

/** The addresses that the application knows, and the data centre behind each. */
const DATA_CENTRES = {'http://127.0.0.1:4010': 'CHINA', 'http://127.0.0.1:4011': 'FOREIGN_1'} as const;

export const PASSWORD = 'Sunny-2024';

type Fixtures = {
  /** Force answers with `service.controls.force`, read arrivals from `service.controls.requests`. */
  service: Installation;
  /** Everything the page wrote to its console. */
  consoleText: () => string;
};

export const test = base.extend<Fixtures>({
  service: [
    async ({context}, use) => {
      const installation = new Installation();
      for (const [address, dataCentre] of Object.entries(DATA_CENTRES)) {
        const service = createService(installation, dataCentre);
        await context.route(`${address}/**`, async route => {
          const request = route.request();
          const answer = await service.fetch(
            new Request(request.url(), {
              method: request.method(),
              headers: await request.allHeaders(),
              body: request.postDataBuffer() as BodyInit | null,
            }),
          );
          await route
            .fulfill({
              status: answer.status,
              headers: Object.fromEntries(answer.headers),
              body: Buffer.from(await answer.arrayBuffer()),
            })
            // The page may have gone meanwhile.
            .catch(() => undefined);
        });
      }
      await use(installation);
    },
    {auto: true},
  ],

  consoleText: [
    async ({page}, use) => {
      const lines: string[] = [];
      page.on('console', message => lines.push(message.text()));
      page.on('pageerror', failure => lines.push(String(failure)));
      await use(() => lines.join('\n'));
    },
    {auto: true},
  ],
});

export {expect};

/** The first launch up to the sign-in page. */
export async function agree(page: Page) {
  await page.goto('/');
  await page.getByRole('button', {name: 'Agree and continue'}).click();
}

/**
 * What every journey starts from: a fresh phone-sized page, and a private service behind it, so that
 * journeys run side by side without meeting each other's data. After each journey it is checked that the page
 * has thrown nothing, that no handler has failed, and that no secret was told.
 */
import {test as base, expect, type ConsoleMessage, type Page} from '@playwright/test';
import {createService} from '../service/app';
import {Installation} from '../service/installation';
import {digest} from '../service/world/people';

/** The addresses that the application knows, and the data centre behind each. */
const DATA_CENTRES = {'http://127.0.0.1:4010': 'CHINA', 'http://127.0.0.1:4011': 'FOREIGN_1'} as const;

export const PASSWORD = 'Sunny-2024';
export const NEW_PASSWORD = 'Cloudy-2025';

/**
 * What plants make and what is wrong with them follows from the day, so every journey begins at the same moment: on a
 * Wednesday in winter, at noon in Germany. Devices have just reported, and do so again in five minutes.
 */
const MOMENT = Date.parse('2026-12-23T11:00:30Z');

type Fixtures = {
  /** Force answers with `service.controls.force`, read arrivals from `service.controls.requests`. */
  service: Installation;
  /** Everything the page wrote to its console. */
  consoleText: () => Promise<string>;
  discretion: void;
};

export const test = base.extend<Fixtures>({
  service: [
    async ({context, page}, use) => {
      await context.addInitScript(ahead => {
        globalThis.Date = new Proxy(Date, {
          construct: (real, given, target) =>
            Reflect.construct(real, given.length ? given : [real.now() + ahead], target),
          get: (real, name) => (name === 'now' ? () => real.now() + ahead : Reflect.get(real, name)),
        });
      }, MOMENT - Date.now());

      // The service goes by the clock of the page, which some journeys pause and run forward.
      const devTools = await context.newCDPSession(page);
      let now = MOMENT;
      const readClock = () =>
        devTools
          .send('Runtime.evaluate', {expression: 'Date.now()'})
          .then(({result}) => (now = result.value))
          // The page may have gone meanwhile, here and below.
          .catch(() => undefined);

      const installation = new Installation({now: () => now});
      for (const [address, dataCentre] of Object.entries(DATA_CENTRES)) {
        const service = createService(installation, dataCentre);
        await context.route(`${address}/**`, async route => {
          const request = route.request();
          const [headers] = await Promise.all([request.allHeaders(), readClock()]);
          const answer = await service.fetch(
            new Request(request.url(), {
              method: request.method(),
              headers,
              body: request.postDataBuffer() as BodyInit | null,
            }),
          );
          await route
            .fulfill({
              status: answer.status,
              headers: Object.fromEntries(answer.headers),
              body: Buffer.from(await answer.arrayBuffer()),
            })
            .catch(() => undefined);
        });
      }
      await use(installation);
    },
    {auto: true},
  ],

  consoleText: [
    async ({page}, use) => {
      const lines: Promise<string>[] = [];
      page.on('console', message => lines.push(wholeText(message)));
      await use(async () => (await Promise.all(lines)).join('\n'));
    },
    {auto: true},
  ],

  discretion: [
    async ({page, service, consoleText}, use) => {
      const faults: string[] = [];
      const addresses: string[] = [];
      page.on('pageerror', failure => faults.push(failure.stack ?? String(failure)));
      // The page for remote control gets its token by its address, which only its frame knows.
      page.on('framenavigated', frame => !frame.parentFrame() && addresses.push(frame.url()));
      await use();

      expect(faults, 'exceptions that nobody caught').toEqual([]);
      const consoleLines = await consoleText();
      expect(consoleLines, 'faults that the application got over').not.toMatch(/The handler of .* failed/);
      const told = [consoleLines, ...addresses].join('\n');
      const secrets = secretsOf(service).filter(secret => told.includes(secret));
      expect(secrets, 'secrets in the console or in an address of the browser').toEqual([]);
    },
    {auto: true},
  ],
});

export {expect};

/** Called before the first page, it lets a journey move the time there by `page.clock`, or begin on another day. */
export async function steerClock(page: Page, time: number | string = MOMENT) {
  // Playwright's clock needs the real one below it.
  await page.context().addInitScript(() => {
    globalThis.Date = Date.prototype.constructor as DateConstructor;
  });
  await page.clock.install({time});
}

/** A message with everything inside the records that it shows. */
async function wholeText(message: ConsoleMessage): Promise<string> {
  const values = message.args().map(value => value.jsonValue().catch(() => undefined));
  return message.text() + JSON.stringify(await Promise.all(values));
}

/** Whatever the journey has typed or been given, and what stands for it. */
function secretsOf({worlds}: Installation): string[] {
  const passwords = [PASSWORD, NEW_PASSWORD];
  return [
    ...passwords,
    ...passwords.map(digest),
    ...Object.values(worlds).flatMap(({sessions, codes}) => [
      ...sessions.keys(),
      ...codes.map(({code}) => code),
    ]),
  ];
}

import {type ConsoleMessage, expect, type Page, test as base} from '@playwright/test';
import {createService} from '../service/app';
import {Installation} from '../service/installation';
import {hashPassword} from '../service/world/people';

/** The addresses to which the application sends its requests, each with the data centre that responds. */
const DATA_CENTRES = {'http://127.0.0.1:4010': 'CHINA', 'http://127.0.0.1:4011': 'FOREIGN_1'} as const;

export const PASSWORD = 'Sunny-2024';
export const NEW_PASSWORD = 'Cloudy-2025';

/**
 * Every journey starts at this time, because the energy and the faults of the demonstration plants depend on it. In
 * Germany, it is noon on a Wednesday in winter. The devices have just reported their values, and do so every five
 * minutes.
 */
const START_TIME = Date.parse('2026-12-23T11:00:30Z');

type Fixtures = {
  /**
   * The demonstration service of this journey. `service.controls.force` forces responses, and
   * `service.controls.requests` contains the received requests.
   */
  service: Installation;
  /** Returns everything that the page has written to its console so far. */
  consoleText: () => Promise<string>;
  /**
   * Fails the journey at its end if the page has thrown an exception, an effect handler has failed, or a secret was in
   * the console or in the address of the page.
   */
  discretion: void;
};

/**
 * The `test` function of all journeys. Each journey has a demonstration service of its own, so that journeys can run in
 * parallel.
 */
export const test = base.extend<Fixtures>({
  service: [
    async ({context, page}, use) => {
      await context.addInitScript(offset => {
        globalThis.Date = new Proxy(Date, {
          construct: (RealDate, parameters, newTarget) =>
            Reflect.construct(
              RealDate,
              parameters.length ? parameters : [RealDate.now() + offset],
              newTarget,
            ),
          get: (RealDate, name) =>
            name === 'now' ? () => RealDate.now() + offset : Reflect.get(RealDate, name),
        });
      }, START_TIME - Date.now());

      // The service uses the clock of the page, which some journeys stop or advance.
      const devTools = await context.newCDPSession(page);
      let now = START_TIME;
      const readClock = () =>
        devTools
          .send('Runtime.evaluate', {expression: 'Date.now()'})
          .then(({result}) => (now = result.value))
          // The page may already be closed. This also applies to `fulfill` below.
          .catch(() => undefined);

      const installation = new Installation({now: () => now});
      for (const [address, dataCentre] of Object.entries(DATA_CENTRES)) {
        const service = createService(installation, dataCentre);
        await context.route(`${address}/**`, async route => {
          const request = route.request();
          const [headers] = await Promise.all([request.allHeaders(), readClock()]);
          const response = await service.fetch(
            new Request(request.url(), {
              method: request.method(),
              headers,
              body: request.postDataBuffer() as BodyInit | null,
            }),
          );
          await route
            .fulfill({
              status: response.status,
              headers: Object.fromEntries(response.headers),
              body: Buffer.from(await response.arrayBuffer()),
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
      page.on('console', message => lines.push(getFullText(message)));
      await use(async () => (await Promise.all(lines)).join('\n'));
    },
    {auto: true},
  ],

  discretion: [
    async ({page, service, consoleText}, use) => {
      const exceptions: string[] = [];
      const addresses: string[] = [];
      page.on('pageerror', failure => exceptions.push(failure.stack ?? String(failure)));
      // Ignore the addresses of frames. The address of the page for device control contains a token, but users do not
      // see it.
      page.on('framenavigated', frame => !frame.parentFrame() && addresses.push(frame.url()));
      await use();

      expect(exceptions, 'uncaught exceptions').toEqual([]);
      const consoleLines = await consoleText();
      expect(consoleLines, 'failed effect handlers').not.toMatch(/The handler of .* failed/);
      const visibleText = [consoleLines, ...addresses].join('\n');
      const secrets = getSecrets(service).filter(secret => visibleText.includes(secret));
      expect(secrets, 'secrets in the console or in an address of the page').toEqual([]);
    },
    {auto: true},
  ],
});

export {expect};

/**
 * Installs Playwright's fake clock, so that a journey can control the time with `page.clock`, or start at another time.
 * Call this before the first page is opened.
 */
export async function steerClock(page: Page, time: number | string = START_TIME) {
  // Restores the browser's own `Date`, which the fixture `service` has replaced. Playwright's clock only works with the
  // original.
  await page.context().addInitScript(() => {
    globalThis.Date = Date.prototype.constructor as DateConstructor;
  });
  await page.clock.install({time});
}

/** Returns the text of a console message, and the complete content of the objects in it. */
async function getFullText(message: ConsoleMessage): Promise<string> {
  const values = message.args().map(value => value.jsonValue().catch(() => undefined));
  return message.text() + JSON.stringify(await Promise.all(values));
}

/** Returns the passwords of the journeys, their hashes, and all tokens and verification codes of the service. */
function getSecrets({worlds}: Installation): string[] {
  const passwords = [PASSWORD, NEW_PASSWORD];
  return [
    ...passwords,
    ...passwords.map(hashPassword),
    ...Object.values(worlds).flatMap(({sessions, codes}) => [
      ...sessions.keys(),
      ...codes.map(({code}) => code),
    ]),
  ];
}

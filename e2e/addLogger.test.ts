/*
 * Lets the application scan the label of a data logger with a camera that plays a generated video.
 * The launch options are prepared once per worker: they write the video, hand its path to Chromium
 * and delete it afterwards. The test opens the scanner and then only waits, because reading the
 * label and adding the logger need no further click. The requests seen by the page and by the
 * service show what was sent.
 */
import {mkdtemp, rm} from 'node:fs/promises';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import type {Page} from '@playwright/test';
import {expect, test} from './fixtures';
import {writeLabelVideo} from './labelVideo';
import {button, openPlantList, plantRow} from './steps';

const NEW_LOGGER = '2799990001';

// Chromium uses a video of the label as its camera.
test.use({
  launchOptions: [
    async ({launchOptions}, use) => {
      const folder = await mkdtemp(join(tmpdir(), 'label-'));
      const video = join(folder, 'label.y4m');
      await writeLabelVideo(`${NEW_LOGGER},password`, video);
      const camera = [
        '--use-fake-ui-for-media-stream',
        '--use-fake-device-for-media-stream',
        `--use-file-for-fake-video-capture=${video}`,
      ];
      await use({...launchOptions, args: [...(launchOptions.args ?? []), ...camera]});
      // `use` returns only when the worker no longer needs these options. Chromium reads the video
      // while it runs, so the folder must not be removed earlier.
      await rm(folder, {recursive: true});
    },
    {scope: 'worker'},
  ],
});

const PLANT = 'Albers house, Austria';
const heading = (page: Page, name: string) => page.getByRole('heading', {name}).filter({visible: true});

async function openScanner(page: Page) {
  await openPlantList(page, 'installer@vantrelo.test');
  await plantRow(page, PLANT).click();
  await button(page, 'More').filter({visible: true}).first().click();
  await button(page, 'Add datalogger').click();
}

test('adds a data logger when the camera reads its label, without requests to other servers', async ({
  page,
  service,
}) => {
  const requestedUrls: string[] = [];
  // The listener has to be in place before `openScanner` loads the first page, or the requests of
  // the start would be missing from the list.
  page.on('request', request => requestedUrls.push(request.url()));
  await openScanner(page);
  await expect(heading(page, 'Datalogger added')).toBeVisible({timeout: 20_000});
  await expect(page.getByText(`SN ${NEW_LOGGER}`)).toBeVisible();
  await expect(page.getByText('Online')).toBeVisible();
  expect(
    requestedUrls.filter(
      address => !address.startsWith('http://127.0.0.1') && !/^(data|blob):/.test(address),
    ),
  ).toEqual([]);

  await button(page, 'OK').click();
  await expect(heading(page, PLANT)).toBeVisible();
  const addRequests = service.controls.requests.filter(
    ({method, path}) => method === 'POST' && path.endsWith('/gateway'),
  );
  // Chromium repeats the video, so the label can come into view again after the first reading.
  // Even so, the logger may be added only once.
  expect(addRequests).toHaveLength(1);
});

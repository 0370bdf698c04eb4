/** What the service has to say at the start, one notice after the other. */
import {expect, test} from './fixtures';
import {openSignIn, signIn, openMine} from './steps';

const announcement = {
  announcementId: 7,
  type: 'MAINTENANCE',
  title: 'Maintenance on Sunday',
  content: 'The service rests from 2 to 4.',
};
const upgrade = {
  id: 8,
  version: '2.0.0',
  upgradeType: 'NORMAL',
  appNoticeContentList: [{language: 'en', content: 'New charts.'}],
  downloadLink: '',
};

test('renewed consent, an announcement and an upgrade come one after the other, once a day', async ({
  page,
  service,
}) => {
  await openSignIn(page);
  await signIn(page, 'owner@vantrelo.test');
  await openMine(page);
  await expect(page.getByText('Elena Marsh')).toBeVisible();

  for (const account of service.worlds.FOREIGN_1.accounts) account.hasReadPrivacyPolicy = false;
  for (const [path, body] of [
    ['/announcement-s/announcement/content', announcement],
    ['/announcement-s/app/upgrade/latest-version', upgrade],
  ] as const) {
    service.controls.force({path, body, times: 100});
  }
  const dialog = page.getByRole('dialog');
  const next = async (name: string, answer: string) => {
    await expect(page.getByRole('dialog', {name})).toBeVisible();
    await expect(dialog).toHaveCount(1);
    await dialog.getByRole('button', {name: answer, exact: true}).click();
  };

  await page.reload();
  await next('Service Agreement and Privacy Policy', 'Disagree');
  await next('Service Agreement and Privacy Policy', 'Agree');
  await next(announcement.title, 'OK');
  await next('New version available', 'Not now');
  await expect(dialog).toHaveCount(0);

  const before = service.controls.requests.length;
  await page.reload();
  await openMine(page);
  await expect(page.getByText('Elena Marsh')).toBeVisible();
  await page.waitForLoadState('networkidle');
  const asked = service.controls.requests
    .slice(before)
    .filter(({path}) => path.endsWith('/announcement/content'));
  expect(asked).toHaveLength(1);
  await expect(dialog).toHaveCount(0);
});

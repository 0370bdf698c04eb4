/*
 * Checks which notices appear after sign-in, in which order, and that they stay away once they
 * have been answered. The test signs in first, then changes the data of the simulated service and
 * reloads, so the notices meet a user who is already signed in. A second reload on the same day
 * then has to show no dialog at all.
 */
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

test('shows the agreement, an announcement and an upgrade one after the other, but not again on the same day', async ({
  page,
  service,
}) => {
  await openSignIn(page);
  await signIn(page, 'owner@vantrelo.test');
  await openMine(page);
  await expect(page.getByText('Elena Marsh')).toBeVisible();

  // The flag is cleared only after the first sign-in, so the agreement is due at the next reload.
  for (const account of service.worlds.FOREIGN_1.accounts) account.hasReadPrivacyPolicy = false;
  for (const [path, body] of [
    ['/announcement-s/announcement/content', announcement],
    ['/announcement-s/app/upgrade/latest-version', upgrade],
  ] as const) {
    // The answers are forced for up to 100 requests, so both reloads receive the same notices.
    service.controls.force({path, body, times: 100});
  }
  const dialog = page.getByRole('dialog');
  const closeDialog = async (name: string, buttonName: string) => {
    await expect(page.getByRole('dialog', {name})).toBeVisible();
    // Counting dialogs of any name proves that the notices never overlap.
    await expect(dialog).toHaveCount(1);
    await dialog.getByRole('button', {name: buttonName, exact: true}).click();
  };

  await page.reload();
  // Refusing is not enough to get past the agreement: the same dialog has to be there again for
  // the next step.
  await closeDialog('Service Agreement and Privacy Policy', 'Disagree');
  await closeDialog('Service Agreement and Privacy Policy', 'Agree');
  await closeDialog(announcement.title, 'OK');
  await closeDialog('New version available', 'Not now');
  await expect(dialog).toHaveCount(0);

  const before = service.controls.requests.length;
  await page.reload();
  await openMine(page);
  await expect(page.getByText('Elena Marsh')).toBeVisible();
  await page.waitForLoadState('networkidle');
  const announcementRequests = service.controls.requests
    .slice(before)
    .filter(({path}) => path.endsWith('/announcement/content'));
  // The announcement was requested again and still delivered, so the missing dialog is the
  // application's own decision.
  expect(announcementRequests).toHaveLength(1);
  await expect(dialog).toHaveCount(0);
});

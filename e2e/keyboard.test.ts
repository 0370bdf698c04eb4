/*
 * Checks that the application can be used with the keyboard: where the focus goes when pages,
 * dialogs and lists change, and that it stays in place when saving fails. Most tests press a key
 * and then compare the focused element. Two tests stop the page's clock to press a key between the
 * display of a new list and the move of the focus, and send a second `down` without `up` to
 * imitate a held key.
 */
import type {Locator} from '@playwright/test';
import {expect, NEW_PASSWORD, PASSWORD, steerClock, test} from './fixtures';
import {button, field, openMine, openPlantList, openSignIn, plantRow, signIn, toast} from './steps';

test('lets the user start and sign in with the keyboard alone', async ({page}) => {
  await page.goto('/');
  const agree = button(page, 'Agree and continue');
  // The button is disabled at first. Unlike `click`, `press` does not wait until it is enabled.
  await expect(agree).toBeEnabled();
  await agree.press('Enter');
  const europe = page.getByRole('checkbox', {name: 'Europe'});
  await europe.press(' ');
  await expect(europe).toBeChecked();
  await button(page, 'OK').press('Enter');

  await page.getByRole('tab', {name: 'Username'}).press(' ');
  await field(page, 'Username').fill('owner');
  await field(page, 'Username').press('Enter');
  // Text fields have no focus ring, because it would cover the line below them.
  await expect(field(page, 'Password')).toBeFocused();
  await expect(field(page, 'Password')).toHaveCSS('box-shadow', 'none');
  // Types into whatever has the focus, so it relies on Enter having moved the focus from the user
  // name to the password.
  await page.keyboard.type(PASSWORD);
  await page.keyboard.press('Enter');
  await openMine(page);
  await expect(page.getByText('Elena Marsh')).toBeVisible();
});

test('the back button of the browser does not close an announcement', async ({page, service}) => {
  const announcement = {announcementId: 7, title: 'Maintenance on Sunday', content: 'From 2 to 4.'};
  service.controls.force({path: '/announcement-s/announcement/content', body: announcement, times: 100});
  await page.goto('/');
  await button(page, 'Agree and continue').click();
  await page.getByRole('radio', {name: 'International'}).click();
  await button(page, 'OK').click();

  const dialog = page.getByRole('dialog', {name: announcement.title});
  await expect(dialog).toBeVisible();
  // The dialog has to survive this step back in the history, and its own button then has to close
  // it.
  await page.goBack();
  await expect(dialog).toBeVisible();
  await dialog.getByRole('button', {name: 'Close'}).click();
  await expect(button(page, 'Log in')).toBeVisible();
});

test('a dialog keeps the keyboard focus, and returns it to the button that opened the dialog', async ({
  page,
}) => {
  await openSignIn(page);
  await signIn(page, 'owner@vantrelo.test');
  await openMine(page);
  const signOut = button(page, 'Log out');
  await signOut.press('Enter');
  const dialog = page.getByRole('dialog');
  await expect(dialog).toBeFocused();
  // The page below the dialog is hidden from screen readers.
  await expect(signOut).toHaveCount(0);
  // The third Tab comes back to "Cancel", which shows that the focus goes round inside the dialog
  // and does not reach the page below.
  for (const name of ['Cancel', 'Exit', 'Cancel']) {
    await page.keyboard.press('Tab');
    await expect(dialog.getByRole('button', {name})).toBeFocused();
  }
  // The focus is on "Cancel" after the loop, so Enter closes the dialog without signing out.
  await page.keyboard.press('Enter');
  await expect(signOut).toBeFocused();
});

test('focuses the heading of a new page, and the pressed row again when the user goes back', async ({
  page,
}) => {
  await openPlantList(page, 'owner@vantrelo.test');
  await expect(page).toHaveTitle('Power plant - Vantrelo');
  const row = plantRow(page, 'Garden workshop');
  await row.press('Enter');
  await expect(page.getByRole('heading', {name: 'Garden workshop'})).toBeFocused();
  await expect(page).toHaveTitle('Garden workshop - Vantrelo');
  await button(page, 'Back').press('Enter');
  // The focus returns to the row that opened the plant, so that the user can continue from the
  // same place in the list.
  await expect(row).toBeFocused();
  await expect(page).toHaveTitle('Power plant - Vantrelo');

  await button(page, 'Search').press('Enter');
  // Other pages focus their heading, but a search page focuses its text field.
  await expect(page.getByRole('search').getByRole('textbox')).toBeFocused();
});

test('the Tab key stops once at each wheel of the date picker, and "OK" enters the displayed date in the form', async ({
  page,
}) => {
  await openPlantList(page, 'owner@vantrelo.test');
  await plantRow(page, 'Garden workshop').press('Enter');
  await button(page, 'More').filter({visible: true}).press('Enter');
  await button(page, 'Edit power plant').press('Enter');
  await button(page, 'Grid connection date 2022-02-06').press('Enter');

  const picker = page.getByRole('dialog', {name: 'Grid connection date'});
  const wheel = (name: string) => picker.getByRole('slider', {name});
  await expect(picker).toBeFocused();
  // Click the row below the middle of the wheel. The row in the middle is the selected one.
  await wheel('Year').click({position: {x: 40, y: 140}});
  await expect(wheel('Year')).toHaveAttribute('aria-valuetext', '2023');
  // The click has put the focus on the wheel "Year". Three presses of Tab then reach the month,
  // the day and "Cancel", so the rows inside a wheel are not stops of their own.
  for (const stop of [wheel('Month'), wheel('Day'), picker.getByRole('button', {name: 'Cancel'})]) {
    await page.keyboard.press('Tab');
    await expect(stop).toBeFocused();
  }
  await wheel('Day').press('ArrowDown');
  await expect(wheel('Day')).toHaveAttribute('aria-valuetext', '07');
  await picker.getByRole('button', {name: 'OK'}).press('Enter');
  // The date was 2022-02-06. The click changed the year to 2023, the arrow key changed the day to
  // 07, and the month stayed the same. The row has the focus again after the dialog has closed.
  await expect(button(page, 'Grid connection date 2023-02-07')).toBeFocused();
});

test('"Save" keeps the keyboard focus if the service rejects the old password', async ({page}) => {
  await openSignIn(page);
  await signIn(page, 'owner@vantrelo.test');
  await openMine(page);
  await button(page, 'Account and security').press('Enter');
  await button(page, 'Login password').press('Enter');
  await field(page, 'Old password').fill('Wrong-2024');
  await field(page, 'New password').fill(NEW_PASSWORD);
  await field(page, 'Input again').fill(NEW_PASSWORD);
  await button(page, 'Save').press('Enter');
  await expect(toast(page, 'original password')).toBeVisible();
  // The focus is checked after the message has appeared, when the response has arrived and the
  // button could have lost the focus while it was saving.
  await expect(button(page, 'Save')).toBeFocused();
});

test('a control that saves immediately, without a "Save" button, keeps the keyboard focus if saving fails', async ({
  page,
  service,
}) => {
  // Forces an error for one saving request, triggers it with Enter on `control`, and expects the
  // focus to remain there.
  const expectFocusAfterError = async (path: string, control: Locator) => {
    service.controls.force({method: 'POST', path, status: 500});
    await control.press('Enter');
    const message = toast(page, 'Server error');
    await expect(message).toBeVisible();
    await expect(control).toBeFocused();
    // Wait until the message has gone. Otherwise, the next call could take the old message for its
    // own.
    await expect(message).toBeHidden();
  };
  await openPlantList(page, 'installer@vantrelo.test');
  await openMine(page);
  await button(page, 'Preferences').press('Enter');
  await expectFocusAfterError('/user-s/acc/my/config', page.getByRole('radio', {name: 'Fahrenheit'}));
  await page.goBack();

  await page.getByRole('tab', {name: 'Monitor'}).click();
  await plantRow(page, 'Albers house, Austria').press('Enter');
  await button(page, 'More').filter({visible: true}).first().press('Enter');
  await button(page, 'Add datalogger').press('Enter');
  await button(page, 'Enter SN').press('Enter');
  await field(page, 'Serial number').fill('2799990002');
  await expectFocusAfterError('/maintain-s/power/system/*', field(page, 'Serial number'));
  // Two steps back lead from the serial number, past the page for adding a data logger, to the
  // plant with its tabs.
  await page.goBack();
  await page.goBack();

  await page.getByRole('tab', {name: 'Authorize'}).press('Enter');
  await button(page, 'Click here to authorize internal members').press('Enter');
  await expectFocusAfterError(
    '/maintain-s/station/assignment/member',
    page.getByRole('button', {name: 'Yusuf Demir'}),
  );
});

test('holding Enter on a department does not also select the member that gets the focus next', async ({
  page,
}) => {
  await steerClock(page);
  await openPlantList(page, 'installer@vantrelo.test');
  await plantRow(page, 'Albers house, Austria').click();
  await page.getByRole('tab', {name: 'Authorize'}).click();
  await button(page, 'Click here to authorize internal members').click();
  await page.getByRole('button', {name: /^Service/}).press('Enter');
  const department = page.getByRole('button', {name: /^Night shift \(/});
  await expect(department).toBeFocused();

  // `pauseAt` can only move forward, and the clock keeps running between reading the time and
  // pausing. The additional second makes sure that the target is still in the future.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));
  await department.press('Enter');
  const member = page.getByRole('button', {name: 'Yusuf Demir'});
  // Advances the page by one millisecond per attempt until the member is displayed. Larger steps
  // could also run the timer that moves the focus, and the key below would then come too late.
  await expect(async () => {
    await page.clock.runFor(1);
    await expect(department).toBeHidden({timeout: 100});
    await expect(member).toBeVisible({timeout: 100});
  }).toPass();
  // The key goes down while the clock is stopped, before the focus moves to the member. The
  // repetition below therefore belongs to a press that began earlier.
  await page.keyboard.down('Enter');
  await page.clock.resume();
  await expect(member).toBeFocused();
  // Without `up` in between, the second `down` is the repetition of a held key.
  await page.keyboard.down('Enter');
  await page.keyboard.up('Enter');
  // The page accepts only one member. If the held key has selected Yusuf Demir, this step fails.
  await page.getByRole('button', {name: 'Timo Engel'}).press('Enter');
  await expect(button(page, 'Remove: Timo Engel')).toBeVisible();
});

test('moves the keyboard focus to the first subregion after a region is selected', async ({
  page,
  service,
}) => {
  await steerClock(page);
  await openPlantList(page, 'installer@vantrelo.test');
  await button(page, 'Screen').press('Enter');
  const region = page.getByRole('button', {name: /^Region/});
  await expect(region).toBeVisible();
  const regions = page.getByRole('radio');
  const findRegion = (name: string) => regions.filter({hasText: name});

  // Select a country before the heading of the new page gets the focus. The heading must not get the focus afterwards,
  // while the subregions are loading.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));
  await region.press('Enter');
  await expect(async () => {
    await page.clock.runFor(1);
    await expect(findRegion('Germany')).toBeVisible({timeout: 100});
  }).toPass();
  // The late response leaves a period without subregions, in which the heading could take the
  // focus.
  service.controls.force({path: '/region-s/area/searchAreaListByPid/*', delay: 1000});
  await findRegion('Germany').press('Enter');
  // Runs the timers of the next 200 ms, so that a delayed move of the focus to the heading would
  // show in the next line.
  await page.clock.runFor(200);
  await expect(page.getByRole('heading', {name: 'Region'})).not.toBeFocused();
  await page.clock.resume();
  await expect(regions.first()).toBeFocused();

  await findRegion('Bavaria').focus();
  await page.keyboard.down('Space');
  // The region is selected as soon as the key goes down. The list of Bavaria therefore appears,
  // and its first entry gets the focus, while the key is still held.
  await expect(findRegion('Bavaria')).toBeHidden();
  await expect(regions.first()).toBeFocused();
  // Without `up` in between, the second `down` is the repetition of a held key. It must not select the first region in
  // Bavaria.
  await page.keyboard.down('Space');
  await page.keyboard.up('Space');
  expect(await regions.first().isChecked()).toBe(false);
  // Munich has no subregions, so the page keeps showing the same list.
  await findRegion('Munich').press('Enter');
  await expect(findRegion('Munich')).toBeChecked();
  await expect(findRegion('Munich')).toBeFocused();
});

test('scrolls the plant page if its header covers the control that gets the keyboard focus', async ({
  page,
}) => {
  await openPlantList(page, 'owner@vantrelo.test');
  await plantRow(page, 'Marsh family home').press('Enter');
  const weather = page.getByRole('button', {name: /℃$/});
  const isVisible = () =>
    weather.evaluate(element => {
      // Looks up the topmost element at a point 8 pixels inside the corner. If the header covers
      // that point, the result is an element of the header. If the point is outside the window, it
      // is null. `contains` returns false in both cases.
      const {x, y} = element.getBoundingClientRect();
      return element.contains(document.elementFromPoint(x + 8, y + 8));
    });
  // The wheel scrolls what is under the mouse, so the mouse has to be over the content of the page
  // first.
  await weather.hover();
  await page.mouse.wheel(0, 2000);
  await expect.poll(isVisible).toBe(false);

  // Start in the header, so that Tab reaches the covered control from above.
  await button(page, 'More').filter({visible: true}).focus();
  // Presses Tab as often as necessary, so the test does not depend on the number of controls in
  // between.
  await expect(async () => {
    await page.keyboard.press('Tab');
    await expect(weather).toBeFocused({timeout: 100});
  }).toPass();
  // Having the focus is not enough, because the browser can focus an element that is covered.
  // Polling allows for the time that scrolling takes.
  await expect.poll(isVisible).toBe(true);
});

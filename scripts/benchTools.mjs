/** What the measurements share: the way into the application, and what is read off frames and times. */

export const median = values =>
  Math.round([...values].sort((one, other) => one - other)[Math.floor(values.length / 2)]);

/** How even the frames are, by the time that each has taken. */
export const smoothness = frames => ({
  longest: Math.round(Math.max(...frames)),
  perSecond: Math.round((1000 * frames.length) / frames.reduce((total, time) => total + time, 0)),
});

/** The processor of a middling phone. */
export const SLOWDOWN = 4;

export async function slowDown(page, rate = SLOWDOWN) {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', {rate});
}

/** For what is not measured. */
export const speedUp = page => slowDown(page, 1);

/** From the first launch to the home screen, at full speed. */
export async function signIn(page, address, account) {
  await speedUp(page);
  await page.goto(address);
  const press = name => page.getByRole('button', {name, exact: true}).click();
  await press('Agree and continue');
  await page.getByRole('radio', {name: 'International'}).click();
  await press('OK');
  await page.getByRole('tab', {name: 'Email'}).click();
  await page.getByRole('textbox', {name: 'Email', exact: true}).fill(account);
  await page.getByRole('textbox', {name: 'Password', exact: true}).fill('Sunny-2024');
  await press('Log in');
}

/** Runs in the browser: how long each frame takes. */
export function watchFrames(duration) {
  return new Promise(resolve => {
    const times = [];
    const began = performance.now();
    let before = began;
    requestAnimationFrame(function frame(now) {
      times.push(now - before);
      before = now;
      if (now - began < duration) requestAnimationFrame(frame);
      else resolve(times.slice(1));
    });
  });
}

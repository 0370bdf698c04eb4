/** Functions that several measurements use. */

export const median = values =>
  Math.round([...values].sort((one, other) => one - other)[Math.floor(values.length / 2)]);

/** Returns the duration of the longest frame in milliseconds, and the number of frames per second. */
export const summariseFrames = frames => ({
  longest: Math.round(Math.max(...frames)),
  perSecond: Math.round((1000 * frames.length) / frames.reduce((total, time) => total + time, 0)),
});

/** The factor by which the CPU is slowed down, to about the speed of a mid-range phone. */
export const CPU_SLOWDOWN = 4;

export async function slowDownCpu(page, rate = CPU_SLOWDOWN) {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', {rate});
}

/** Restores the full CPU speed, for steps that are not measured. */
export const restoreCpuSpeed = page => slowDownCpu(page, 1);

/** Opens the application for the first time and signs in, at full CPU speed. */
export async function signIn(page, address, account) {
  await restoreCpuSpeed(page);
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

/** Runs in the browser. Returns the milliseconds of each frame within `duration`. */
export function measureFrames(duration) {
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

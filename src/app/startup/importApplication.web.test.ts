/*
 * Runs the browser loader with fake timers and a minimal `document`, so that one failed import and
 * its retry take no real time.
 */
import {importApplication} from './importApplication.web';

test('if its code cannot be loaded, the application shows a connection error, and tries again after 3 seconds', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  const element = {textContent: ''};
  // Returns null for `#shared-code`, so the loader goes straight to the import.
  const querySelector = (name: string) => (name === '#trouble' ? element : null);
  Object.assign(globalThis, {document: {querySelector}});
  const load = jest.fn(() => ({Application: 'whole'}));
  load.mockImplementationOnce(() => {
    throw new Error('offline');
  });
  jest.doMock('./Application', load);

  const module = importApplication();
  // 2900 + 100 reaches the delay of 3000 exactly, so the message is checked just before the retry.
  await jest.advanceTimersByTimeAsync(2900);
  expect(element.textContent).toMatch(/^Network connection failed/);
  await jest.advanceTimersByTimeAsync(100);
  expect(await module).toMatchObject({Application: 'whole'});
  expect(load).toHaveBeenCalledTimes(2);
  expect(element.textContent).toBe('');
});

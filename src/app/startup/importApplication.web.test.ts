import {importApplication} from './importApplication.web';

test('an application that could not be fetched comes by itself later, and the launch picture says why', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  const trouble = {textContent: ''};
  const querySelector = (name: string) => (name === '#trouble' ? trouble : null);
  Object.assign(globalThis, {document: {querySelector}});
  const load = jest.fn(() => ({Application: 'whole'}));
  load.mockImplementationOnce(() => {
    throw new Error('offline');
  });
  jest.doMock('./Application', load);

  const found = importApplication();
  await jest.advanceTimersByTimeAsync(2900);
  expect(trouble.textContent).toMatch(/^Network connection failed/);
  await jest.advanceTimersByTimeAsync(100);
  expect(await found).toMatchObject({Application: 'whole'});
  expect(load).toHaveBeenCalledTimes(2);
  expect(trouble.textContent).toBe('');
});

import {importApplication} from './importApplication.web';

test('an application that could not be fetched comes by itself later', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  Object.assign(globalThis, {document: {querySelector: () => null}});
  const load = jest.fn(() => ({Application: 'whole'}));
  load.mockImplementationOnce(() => {
    throw new Error('offline');
  });
  jest.doMock('./Application', load);

  const found = importApplication();
  await jest.advanceTimersByTimeAsync(3000);
  expect(await found).toMatchObject({Application: 'whole'});
  expect(load).toHaveBeenCalledTimes(2);
});

/*
 * Checks which data centre key is dispatched for a given area and list of supported keys, and that
 * the promise also resolves without a callback.
 */
import {dataCenterCorrection} from './dataCenterCorrection';

const supported = ['CHINA', 'FOREIGN_1'];

test.each([
  ['the Chinese data centre if no area is selected', {}, supported, 'CHINA'],
  ['the data centre of the selected area', {key: 'FOREIGN_1'}, supported, 'FOREIGN_1'],
  [
    'the only supported data centre, even if another area is selected',
    {key: 'FOREIGN_1'},
    ['CHINA'],
    'CHINA',
  ],
])('the sign-in page sends requests to %s', async (_, userArea, supportKeyList, expected) => {
  // Calls back at once, as a completed selection would, so the await does not have to sit out the
  // timeout.
  const dispatch = jest.fn(({payload}) => payload.goNextCallback(true));
  await dataCenterCorrection()(dispatch as never, () => ({dataCenter: {userArea, supportKeyList}}) as never);
  expect(dispatch.mock.calls[0]![0].payload.key).toBe(expected);
});

// This dispatch never calls back. The fake timers must be installed before the correction starts,
// because it sets its timer immediately.
test('selecting the data centre resolves after a timeout if another selection has cancelled it', async () => {
  jest.useFakeTimers();
  const getState = () => ({dataCenter: {userArea: null, supportKeyList: supported}}) as never;
  const correction = dataCenterCorrection()(jest.fn(), getState);
  jest.runAllTimers();
  jest.useRealTimers();
  await correction;
});

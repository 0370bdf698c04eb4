import {dataCenterCorrection} from './dataCenterCorrection';

const supported = ['CHINA', 'FOREIGN_1'];

test.each([
  ['China without a chosen area', {}, supported, 'CHINA'],
  ['the data centre of the area', {key: 'FOREIGN_1'}, supported, 'FOREIGN_1'],
  ['the only one on offer', {key: 'FOREIGN_1'}, ['CHINA'], 'CHINA'],
])('requests go to %s', async (_, userArea, supportKeyList, expected) => {
  const dispatch = jest.fn(({payload}) => payload.goNextCallback(true));
  await dataCenterCorrection()(dispatch as never, () => ({dataCenter: {userArea, supportKeyList}}) as never);
  expect(dispatch.mock.calls[0]![0].payload.key).toBe(expected);
});

test('the page goes on when a later change has cancelled the correction', async () => {
  jest.useFakeTimers();
  const getState = () => ({dataCenter: {userArea: null, supportKeyList: supported}}) as never;
  const correction = dataCenterCorrection()(jest.fn(), getState);
  jest.runAllTimers();
  jest.useRealTimers();
  await correction;
});

/*
 * Checks where usePlantRights gets its result: from what the page was opened with, or from a
 * request for the plant. Each case also counts the requests.
 */
import {act, renderHook} from '@testing-library/react-native';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {plantRecordEffects} from '@/plant/effects/plantRecordEffects';
import {serve, settle, startStore} from '@/testing/testStore';
import {usePlantRights} from './usePlantRights';

const lent = {roleCode: [{code: 'F/B', isOn: 1}], entityRel: {id: 3}};

// The last column is the number of requests. In the third case rights are passed in, but for plant
// 8 instead of 7, so they must not be used.
test.each([
  ['those that the list has told', {plantId: 7, ...lent}, lent, 0],
  ['those of the plant, where nobody knew them', {plantId: 7}, {entityRel: {id: 9}}, 1],
  ['those of its own plant, where the device has moved', {plantId: 8, ...lent}, {entityRel: {id: 9}}, 1],
])('the rights on a device are %s', async (_, known, rights, requestCount) => {
  const requests = serve({'/station/7': {entityRel: {id: 9}, roleCode: []}});
  const store = startStore(plantRecordEffects);
  const wrapper = ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>;
  const hook = renderHook(() => usePlantRights(7, {deviceId: 1, ...known}), {wrapper});
  // Before the answer arrives, rights that have to be requested must be undefined, not empty.
  expect(hook.result.current).toEqual(requestCount ? undefined : rights);
  await act(settle);
  // The requested result also holds the plant ID, so only the expected fields are compared.
  expect(hook.result.current).toMatchObject(rights);
  expect(requests).toHaveLength(requestCount);
});

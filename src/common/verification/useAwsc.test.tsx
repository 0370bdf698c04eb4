/*
 * Tests which human verification useAwsc picks from the data centre and the detected country. Most
 * tests create a store without effects and answer the region request by hand, through the callback
 * in the dispatched action; the last one runs regionEffects against a mocked response. The choice
 * is read from the arguments that reach the mocked showSlideVerify4Captcha: first isForeign, then
 * isUseGoogle.
 */
import {act, renderHook} from '@testing-library/react-native';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {regionEffects} from '@/common/effects/regionEffects';
import {REQUEST_CURRENT_REGION_INFO, UPDATE_DATA_CENTER} from '@/store/actionTypes';
import {createTestStore, mockResponses, waitForPromises} from '@/testing/testStore';
import {showSlideVerify4Captcha} from './slideVerify';
import {useAwsc} from './useAwsc';

jest.mock('./slideVerify', () => ({showSlideVerify4Captcha: jest.fn()}));

/** `country` is the detected country of the user, or undefined if the detection fails. */
function openScreen(dataCenterKey: string, country?: {isInChina: boolean}) {
  const store = createTestStore();
  store.dispatch({type: UPDATE_DATA_CENTER, payload: {key: dataCenterKey}});
  // The spy starts after the data centre has been set, so the first call it records is the hook's
  // own request.
  const dispatch = jest.spyOn(store, 'dispatch');
  const {result} = renderHook(() => useAwsc({isCheckSlideEnable: false}), {
    wrapper: ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>,
  });
  const respond = () => {
    const [[request]] = dispatch.mock.calls as [[{type: string; payload: {goNextCallback: Function}}]];
    expect([dispatch.mock.calls.length, request.type]).toEqual([1, REQUEST_CURRENT_REGION_INFO]);
    act(() => request.payload.goNextCallback(country !== undefined, country));
  };
  return {result, respond};
}

// In the third row the detection fails: isInChina becomes true, which rules out reCAPTCHA, while
// isForeign keeps the initial value taken from the data centre, true for FOREIGN_1.
test.each([
  ['the Chinese slider', 'FOREIGN_1', {isInChina: true}, false, false],
  ['reCAPTCHA', 'FOREIGN_1', {isInChina: false}, true, true],
  ['the international slider', 'FOREIGN_1', undefined, true, false],
  ['the international slider', 'CHINA', {isInChina: false}, true, false],
  ['the Chinese slider', 'CHINA', undefined, false, false],
])(
  'the human verification uses %s for the data centre %s and the detected country %j',
  (_, dataCenterKey, country, ...options) => {
    const {result, respond} = openScreen(dataCenterKey, country);
    respond();
    void result.current.showCaptchaVerify();
    expect(showSlideVerify4Captcha).toHaveBeenLastCalledWith(...options);
  },
);

// Until the country arrives, isInChina is true and the slider is in use, so the result stored here
// belongs to the slider. The answer turns isUseGoogle to true, and the hook clears the result
// while rendering.
test('the result of the slider verification is deleted when reCAPTCHA replaces the slider', () => {
  const {result, respond} = openScreen('FOREIGN_1', {isInChina: false});
  act(() => {
    result.current.setAwscChecked(true);
    result.current.setAwscInfo({status: true, awscToken: 't'});
  });
  expect(result.current.awscChecked).toBe(true);
  respond();
  expect(result.current).toMatchObject({awscChecked: false, awscInfo: undefined});
});

test('two pages that are open at the same time both receive the detected country', async () => {
  mockResponses({'/ip/getCountryCode': {code: 'DE'}});
  const store = createTestStore(regionEffects);
  store.dispatch({type: UPDATE_DATA_CENTER, payload: {key: 'FOREIGN_1'}});
  // Both hooks mount in the same render, so both requests are under way before the response is
  // handled.
  const {result} = renderHook(
    () => [useAwsc({isCheckSlideEnable: false}), useAwsc({isCheckSlideEnable: false})],
    {wrapper: ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>},
  );
  await act(waitForPromises);
  for (const {showCaptchaVerify} of result.current) {
    void showCaptchaVerify();
    expect(showSlideVerify4Captcha).toHaveBeenLastCalledWith(true, true);
  }
});

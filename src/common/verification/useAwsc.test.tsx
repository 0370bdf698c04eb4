import {act, renderHook} from '@testing-library/react-native';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {regionEffects} from '@/common/effects/regionEffects';
import {REQUEST_CURRENT_REGION_INFO, UPDATE_DATA_CENTER} from '@/store/actionTypes';
import {serve, settle, startStore} from '@/testing/testStore';
import {showSlideVerify4Captcha} from './slideVerify';
import {useAwsc} from './useAwsc';

jest.mock('./slideVerify', () => ({showSlideVerify4Captcha: jest.fn()}));

/** `place` is what the service says about the caller's address; nothing when it does not know. */
function openScreen(key: string, place?: {isInChina: boolean}) {
  const store = startStore();
  store.dispatch({type: UPDATE_DATA_CENTER, payload: {key}});
  const dispatch = jest.spyOn(store, 'dispatch');
  const {result} = renderHook(() => useAwsc({isCheckSlideEnable: false}), {
    wrapper: ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>,
  });
  const answer = () => {
    const [[request]] = dispatch.mock.calls as [[{type: string; payload: {goNextCallback: Function}}]];
    expect([dispatch.mock.calls.length, request.type]).toEqual([1, REQUEST_CURRENT_REGION_INFO]);
    act(() => request.payload.goNextCallback(place !== undefined, place));
  };
  return {result, answer};
}

test.each([
  ['FOREIGN_1', {isInChina: true}, false, false],
  ['FOREIGN_1', {isInChina: false}, true, true],
  ['FOREIGN_1', undefined, true, false],
  ['CHINA', {isInChina: false}, true, false],
  ['CHINA', undefined, false, false],
])(
  'in %s, called from %j, the slider is the one abroad: %s, and reCAPTCHA fits: %s',
  (key, place, ...kind) => {
    const {result, answer} = openScreen(key, place);
    answer();
    void result.current.showCaptchaVerify();
    expect(showSlideVerify4Captcha).toHaveBeenLastCalledWith(...kind);
  },
);

test('a proof of the slider does not outlive the change to reCAPTCHA', () => {
  const {result, answer} = openScreen('FOREIGN_1', {isInChina: false});
  act(() => {
    result.current.setAwscChecked(true);
    result.current.setAwscInfo({status: true, awscToken: 't'});
  });
  expect(result.current.awscChecked).toBe(true);
  answer();
  expect(result.current).toMatchObject({awscChecked: false, awscInfo: undefined});
});

test('each of two pages that verify hears where the user is', async () => {
  serve({'/ip/getCountryCode': {code: 'DE'}});
  const store = startStore(regionEffects);
  store.dispatch({type: UPDATE_DATA_CENTER, payload: {key: 'FOREIGN_1'}});
  const {result} = renderHook(
    () => [useAwsc({isCheckSlideEnable: false}), useAwsc({isCheckSlideEnable: false})],
    {wrapper: ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>},
  );
  await act(settle);
  for (const {showCaptchaVerify} of result.current) {
    void showCaptchaVerify();
    expect(showSlideVerify4Captcha).toHaveBeenLastCalledWith(true, true);
  }
});

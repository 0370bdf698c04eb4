/*
 * Checks the exported action types as values: the strings are unique, and the type that writes a
 * result does not depend on how the request was sent.
 */
import * as vocabulary from './actionTypes';
import {createUpdateReducerAction} from './actionTypes';

test('no two action types have the same value', () => {
  // The module also exports objects and functions, which are not action types.
  const types = Object.values<unknown>(vocabulary).filter(value => typeof value === 'string');
  expect(new Set(types).size).toBe(types.length);
});

test('a single and a parallel request with the same name write their results with the same action type', () => {
  expect(createUpdateReducerAction('EFFECT/SINGLE_REQUEST/COMMON_DATA/TIMEZONE_LIST')).toBe(
    'UPDATE_REDUCER/COMMON_DATA/TIMEZONE_LIST',
  );
  expect(createUpdateReducerAction('EFFECT/MUTIL_REQUEST/COMMON_DATA/TIMEZONE_LIST')).toBe(
    'UPDATE_REDUCER/COMMON_DATA/TIMEZONE_LIST',
  );
});

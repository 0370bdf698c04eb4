import * as vocabulary from './actionTypes';
import {createUpdateReducerAction} from './actionTypes';

const types = Object.values(vocabulary as Record<string, unknown>).filter(value => typeof value === 'string');

test('no type has been lost, and none stands for two things', () => {
  expect(types).toHaveLength(266);
  expect(new Set(types).size).toBe(266);
});

test.each([
  [/^EFFECT\/[^/]+$/, 151],
  [/^Effect\/[^/]+$/, 42],
  [/^EFFECT\/(SINGLE|MUTIL|COMPLEX)_REQUEST\/(PLANT_DETAIL|COMMON_DATA)\/[A-Z_]+$/, 22],
  [/^(UPDATED?|RESET|CLEAN)_[A-Z_]+$/, 29],
  [/^(save|reset|clear)[A-Za-z]+$/, 11],
  [/^EVENT[/_][A-Z_]+$/, 8],
])('the family %s is complete', (family, count) => {
  expect(types.filter(type => family.test(type))).toHaveLength(count);
});

test('a single and a parallel request of the same name leave their result in the same place', () => {
  expect(createUpdateReducerAction('EFFECT/SINGLE_REQUEST/COMMON_DATA/TIMEZONE_LIST')).toBe(
    'UPDATE_REDUCER/COMMON_DATA/TIMEZONE_LIST',
  );
  expect(createUpdateReducerAction('EFFECT/MUTIL_REQUEST/COMMON_DATA/TIMEZONE_LIST')).toBe(
    'UPDATE_REDUCER/COMMON_DATA/TIMEZONE_LIST',
  );
});

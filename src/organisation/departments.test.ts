/*
 * Builds trees from flat lists and compares only their IDs and nesting, once for each way of
 * choosing the first level.
 */
import {buildDepartmentTree, type DepartmentNode} from './departments';

const department = (id: number, parentId: number) => ({id, parentId, name: `${id}`, userCount: 0});
/**
 * Department 5 with the child 6 becomes [5, [6]].
 */
const shape = ({id, childList}: DepartmentNode): unknown => [id, ...childList.map(shape)];

test.each([
  [
    'the department that has no parent',
    [department(7, 6), department(5, 0), department(6, 5)],
    [[5, [6, [7]]]],
  ],
  [
    'the top department of the organisation if all departments have a parent',
    [department(5, 1), department(6, 5)],
    [[5, [6]]],
  ],
  ['all departments if the top one is unknown', [department(8, 1), department(9, 8)], [[8, [9]], [9]]],
])('the first level of the department tree contains %s', (_, departments, expected) => {
  // In the last case neither 501 nor 5 exists, so 9 appears below 8 and again on the first level.
  expect(buildDepartmentTree(departments, [501, 5]).map(shape)).toEqual(expected);
});

import {departmentTree, type DepartmentNode} from './departments';

const department = (id: number, parentId: number) => ({id, parentId, name: `${id}`, userCount: 0});
const shape = ({id, childList}: DepartmentNode): unknown => [id, ...childList.map(shape)];

test.each([
  [
    'the top alone, with what lies below it',
    [department(7, 6), department(5, 0), department(6, 5)],
    [[5, [6, [7]]]],
  ],
  [
    'the department that the organisation names, where none is at the top',
    [department(5, 1), department(6, 5)],
    [[5, [6]]],
  ],
  ['all of them, where nobody knows the top', [department(8, 1), department(9, 8)], [[8, [9]], [9]]],
])('departments become %s', (_, departments, expected) => {
  expect(departmentTree(departments, [501, 5]).map(shape)).toEqual(expected);
});

/** The permission codes of the service and what the roles of the demonstration data grant of them. */

/** A group, and the numbers of the functions inside it: "A/B" with 3 is the code "A/B/A3". */
const span = (group: string, first: number, last: number, without: number[] = []) => [
  group,
  ...Array.from({length: last - first + 1}, (_, index) => first + index)
    .filter(number => !without.includes(number))
    .map(number => `${group}/A${number}`),
];

/** Rights inside an organisation. */
export const innerCodes = [
  ...['A', 'B', 'C', 'D', 'E', 'F', 'G', 'Z/A', 'Z/B', 'Z/C'],
  ...span('Z/D', 1, 1),
  ...span('A/B', 1, 21, [11]),
  ...span('A/D', 1, 2),
  ...span('B/A', 1, 11, [9]),
  ...span('B/B', 2, 6, [3]),
  ...span('B/D', 1, 1),
  ...span('B/E', 1, 18, [2, 3, 4, 5]),
  ...span('B/F', 1, 7, [5]),
  ...span('B/G', 1, 1),
  ...['C/B', 'C/D', 'C/E', 'C/A/A1', 'C/A/A3', 'C/A/A4', 'C/A/A5', 'C/A/A6', 'C/A/A7'],
  ...span('C/F', 1, 6),
  ...span('C/G', 1, 1),
  ...span('C/H', 1, 4),
  ...span('D/A', 1, 10),
  ...span('D/B', 1, 4),
  ...span('D/C', 1, 2),
  ...span('D/D', 1, 15),
  ...span('D/E', 1, 1),
  ...span('F/B', 1, 1),
  ...span('F/C', 1, 3),
];

/** Rights on a plant that an organisation ("OP") or a user ("UP") has handed over. */
export const outerCodes = [...span('OP', 1, 9), ...span('UP', 1, 9), 'OD', 'UD'];

export type PermissionEntry = {code: string; isOn: 0 | 1 | 2};

/** The whole list of codes, the granted ones switched on. */
export const grant = (codes: string[], isGranted: (code: string) => boolean): PermissionEntry[] =>
  codes.map(code => ({code, isOn: isGranted(code) ? 2 : 0}));

/** How the boxes of an energy-flow diagram lie in their two rows, and the paths that join them. */
import type {ViewStyle} from 'react-native';
import type {Position} from './flowConfig';

type Styles = Record<Position, ViewStyle>;

const forEach = (styleOf: (row: 'T' | 'B', column: 'L' | 'C' | 'R') => ViewStyle): Styles => ({
  TL: styleOf('T', 'L'),
  TC: styleOf('T', 'C'),
  TR: styleOf('T', 'R'),
  BL: styleOf('B', 'L'),
  BC: styleOf('B', 'C'),
  BR: styleOf('B', 'R'),
});

/** Where each box lies in the diagram. */
export const boxStyleRepository = ({
  boxPaddingVertical,
  boxPaddingHorizontal,
}: {
  boxPaddingVertical: number;
  boxPaddingHorizontal: number;
}): Styles => {
  const columns = {
    L: {left: boxPaddingHorizontal},
    C: {alignSelf: 'center'},
    R: {right: boxPaddingHorizontal},
  } as const;
  return forEach((row, column) => ({
    ...(row === 'T' ? {top: boxPaddingVertical} : {bottom: boxPaddingVertical}),
    ...columns[column],
  }));
};

const alignments = {L: 'flex-start', C: 'center', R: 'flex-end'} as const;
/** The lower row is the mirror image of the upper one. */
const stacked = (row: 'T' | 'B') => ({flexDirection: row === 'T' ? 'column' : 'column-reverse'}) as const;

export const contentBoxStyleRepository = forEach((row, column) => ({
  alignItems: alignments[column],
  ...stacked(row),
}));
export const dataBoardStyleRepository = forEach(row => ({alignItems: 'center', ...stacked(row)}));

/** The path of the upper left box, turned over for the others. */
export const pathBoxStyleRepository = ({dataDashboardWidth}: {dataDashboardWidth: number}): Styles => {
  const shifts = {L: dataDashboardWidth / 2, C: 0, R: -dataDashboardWidth / 2};
  return forEach((row, column) => ({
    transform: [
      {translateX: shifts[column]},
      {scaleX: column === 'R' ? -1 : 1},
      {scaleY: row === 'B' ? -1 : 1},
    ],
  }));
};

/** Boxes in the corners need the long path. */
export const pathRepositoryFunc = <Path>({L, l}: {L: Path; l: Path}): Record<Position, Path> => ({
  TL: L,
  TC: l,
  TR: L,
  BL: L,
  BC: l,
  BR: L,
});

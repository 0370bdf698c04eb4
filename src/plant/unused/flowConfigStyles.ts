/** Styles for the boxes of an energy-flow diagram with two rows, and for the lines between them. */
import type {ViewStyle} from 'react-native';
import type {Position} from './flowConfig';

type Styles = Record<Position, ViewStyle>;

const createStyles = (getStyle: (row: 'T' | 'B', column: 'L' | 'C' | 'R') => ViewStyle): Styles => ({
  TL: getStyle('T', 'L'),
  TC: getStyle('T', 'C'),
  TR: getStyle('T', 'R'),
  BL: getStyle('B', 'L'),
  BC: getStyle('B', 'C'),
  BR: getStyle('B', 'R'),
});

/** Returns the position of each box in the diagram. */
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
  return createStyles((row, column) => ({
    ...(row === 'T' ? {top: boxPaddingVertical} : {bottom: boxPaddingVertical}),
    ...columns[column],
  }));
};

const alignments = {L: 'flex-start', C: 'center', R: 'flex-end'} as const;
/** The lower row is a mirror image of the upper one. */
const getStackDirection = (row: 'T' | 'B') =>
  ({flexDirection: row === 'T' ? 'column' : 'column-reverse'}) as const;

export const contentBoxStyleRepository = createStyles((row, column) => ({
  alignItems: alignments[column],
  ...getStackDirection(row),
}));
export const dataBoardStyleRepository = createStyles(row => ({
  alignItems: 'center',
  ...getStackDirection(row),
}));

/**
 * Returns the style for the line of each box. All lines have the shape of the top left one, and are moved and mirrored.
 */
export const pathBoxStyleRepository = ({dataDashboardWidth}: {dataDashboardWidth: number}): Styles => {
  const shifts = {L: dataDashboardWidth / 2, C: 0, R: -dataDashboardWidth / 2};
  return createStyles((row, column) => ({
    transform: [
      {translateX: shifts[column]},
      {scaleX: column === 'R' ? -1 : 1},
      {scaleY: row === 'B' ? -1 : 1},
    ],
  }));
};

/** Selects the line for each box: the long one, `L`, for the corners, and the short one, `l`, for the centre. */
export const pathRepositoryFunc = <Path>({L, l}: {L: Path; l: Path}): Record<Position, Path> => ({
  TL: L,
  TC: l,
  TR: L,
  BL: L,
  BC: l,
  BR: L,
});

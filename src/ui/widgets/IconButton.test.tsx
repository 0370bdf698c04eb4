/*
 * Checks the `hitSlop` that `IconButton` gives its touchable, with one render per table row.
 */
import {render, screen} from '@testing-library/react-native';
import type {ViewStyle} from 'react-native';
import {touchTarget} from '@/theme/spacing';
import {IconButton} from './IconButton';

test.each<[string, ViewStyle | undefined, number, number]>([
  ['extends the touch area of a small button on all sides', undefined, 12, 12],
  [
    'does not extend the touch area of a button that is large enough',
    {width: touchTarget, height: touchTarget},
    0,
    0,
  ],
  ['extends the touch area of a wide but low button only vertically', {width: 100}, 12, 0],
])('%s', (_, containerStyle, vertical, horizontal) => {
  // The button is 24 short of `touchTarget`, so 12 on each side makes up the difference: 12 +
  // (`touchTarget` - 24) + 12. In the last row the width of 100 replaces `size` horizontally only.
  render(<IconButton icon="back" label="Back" size={touchTarget - 24} containerStyle={containerStyle} />);
  const expected = {top: vertical, right: horizontal, bottom: vertical, left: horizontal};
  expect(screen.getByRole('button').props.hitSlop).toEqual(expected);
});

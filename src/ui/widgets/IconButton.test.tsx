import {render, screen} from '@testing-library/react-native';
import type {ViewStyle} from 'react-native';
import {touchTarget} from '@/theme/spacing';
import {IconButton} from './IconButton';

test.each<[string, ViewStyle | undefined, number, number]>([
  ['a small one takes touches around it', undefined, 12, 12],
  ['one as large as a finger leaves its neighbours theirs', {width: touchTarget, height: touchTarget}, 0, 0],
  ['one that is only wide reaches up and down', {width: 100}, 12, 0],
])('%s', (_, containerStyle, up, across) => {
  render(<IconButton icon="back" label="Back" size={touchTarget - 24} containerStyle={containerStyle} />);
  const expected = {top: up, right: across, bottom: up, left: across};
  expect(screen.getByRole('button').props.hitSlop).toEqual(expected);
});

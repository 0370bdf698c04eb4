import {render} from '@testing-library/react-native';
import {StyleSheet} from 'react-native';
import {setFontSize} from '@/theme/screen';
import {SubText, type SubTextProps} from './SubText';

const draw = (props: SubTextProps) => render(<SubText testID="text" {...props} />).getByTestId('text');

test.each<[string, SubTextProps, number]>([
  ['takes the smaller of two sizes', {t14: true, t16: true}, setFontSize(14)],
  ['but 21 comes after 20', {t20: true, t21: true}, setFontSize(21)],
  ["lets a size's own style change it", {t14: true, t14Style: {fontSize: 99}}, 99],
  ['lets the style have the last word', {t14: true, style: {fontSize: 7}}, 7],
])('font size: %s', (_, props, expected) => {
  expect(StyleSheet.flatten(draw(props).props.style).fontSize).toBe(expected);
});

test.each([
  ['', true, '--'],
  [undefined, true, '--'],
  [0, true, '--'],
  [0, false, 0],
  ['5', true, '5'],
])('%p with placeholder %p shows %p', (children, shouldShowPlaceholder, expected) => {
  expect(draw({children, shouldShowPlaceholder}).props.children).toBe(expected);
});

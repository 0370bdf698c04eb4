/*
 * Renders `SubText` and reads the props of the resulting text element, to pin which font size wins
 * and when the placeholder replaces the children.
 */
import {render} from '@testing-library/react-native';
import {StyleSheet} from 'react-native';
import {setFontSize} from '@/theme/screen';
import {SubText, type SubTextProps} from './SubText';

const renderText = (props: SubTextProps) => render(<SubText testID="text" {...props} />).getByTestId('text');

test.each<[string, SubTextProps, number]>([
  ['is the smaller one if t14 and t16 are set', {t14: true, t16: true}, setFontSize(14)],
  ['is 21 if t20 and t21 are set', {t20: true, t21: true}, setFontSize(21)],
  ['comes from t14Style rather than from t14', {t14: true, t14Style: {fontSize: 99}}, 99],
  ['comes from the style prop rather than from t14', {t14: true, style: {fontSize: 7}}, 7],
])('the font size %s', (_, props, expected) => {
  // `SubText` passes a nested array of styles. Flattening merges it with later entries winning, so
  // `t20` with `t21` gives the size of `t21`.
  expect(StyleSheet.flatten(renderText(props).props.style).fontSize).toBe(expected);
});

// Without the placeholder, 0 has to stay the number 0, since `toBe` would reject the string.
test.each([
  ['', true, '--'],
  [undefined, true, '--'],
  [0, true, '--'],
  [0, false, 0],
  ['5', true, '5'],
])(
  'the text %p with shouldShowPlaceholder=%p is shown as %p',
  (children, shouldShowPlaceholder, expected) => {
    expect(renderText({children, shouldShowPlaceholder}).props.children).toBe(expected);
  },
);

/*
 * Checks on which side of its button a menu opens, what a press on an item reports, and that the
 * escape gesture closes the menu. The component gets a mocked measuring function, but the mocked
 * result is calculated by the real one from fake views, so the expected positions rest on real
 * arithmetic.
 */
import {fireEvent, render, screen} from '@testing-library/react-native';
import {StyleSheet, Text} from 'react-native';
import {appAreaRef} from '@/foundation/holders/overlayHost';
import {measureInApp} from '@/ui/measureInApp';
import {MenuButton} from './MenuButton';

/**
 * The mock replaces the module for the component and for this file, so the real function has to be
 * fetched separately.
 */
const actualMeasureInApp = jest.requireActual('@/ui/measureInApp').measureInApp as typeof measureInApp;
jest.mock('@/ui/measureInApp');

/**
 * The four numbers are x, y, width and height, in the order in which `measureInWindow` passes
 * them.
 */
const viewAt = (...place: [number, number, number, number]) =>
  ({measureInWindow: callback => callback(...place)}) as Parameters<typeof measureInApp>[0];

/**
 * Opens the menu of a button that is `top` points below the upper edge of the application. In this large browser
 * window, the application is a column in the middle.
 */
async function openMenu(top: number) {
  appAreaRef.current = viewAt(400, 200, 430, 932) as typeof appAreaRef.current;
  jest.mocked(measureInApp).mockReturnValue(actualMeasureInApp(viewAt(740, 200 + top, 40, 40)));
  const onSelect = jest.fn();
  const items = ['edit', 'unbind', 'upgrade'].map(tag => ({tag, title: `Do ${tag}`}));
  render(
    <MenuButton label="More" items={items} onSelect={onSelect}>
      <Text>…</Text>
    </MenuButton>,
  );
  fireEvent.press(screen.getByRole('button', {name: 'More'}));
  // The menu appears only after the promise of the measurement has resolved, so the text has to be
  // awaited.
  await screen.findByText('Do edit');
  return {onSelect, items};
}

// The application spans x 400 to 830 and the button 740 to 780, which leaves 50 on the right. At
// 100, the menu starts at 100 + 40 = 140. At 880, only 932 - 920 = 12 remain below, so the menu
// ends 12 + 40 = 52 above the lower edge.
test.each([
  ['below its button', 100, {right: 50, top: 140}],
  ['above its button if the button is at the bottom of the screen', 880, {right: 50, bottom: 52}],
])('the menu opens %s', async (_, top, expected) => {
  await openMenu(top);
  const {style} = screen.UNSAFE_getByProps({role: 'menu'}).props;
  expect(StyleSheet.flatten(style)).toMatchObject(expected);
});

test('a press on a menu item passes the item to the caller and closes the menu', async () => {
  const {onSelect, items} = await openMenu(100);
  fireEvent.press(screen.getByRole('menuitem', {name: 'Do unbind'}));
  expect(onSelect.mock.calls).toEqual([[items[1], 1]]);
  expect(screen.queryByText('Do edit')).toBeNull();
});

test('the escape gesture of VoiceOver closes the menu without selecting an item', async () => {
  const {onSelect} = await openMenu(100);
  fireEvent(screen.getByText('Do edit'), 'accessibilityEscape');
  expect(screen.queryByText('Do edit')).toBeNull();
  expect(onSelect).not.toHaveBeenCalled();
});

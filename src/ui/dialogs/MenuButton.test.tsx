import {fireEvent, render, screen} from '@testing-library/react-native';
import {StyleSheet, Text} from 'react-native';
import {appAreaRef} from '@/foundation/holders/overlayHost';
import {placeInApp} from '@/ui/placeInApp';
import {MenuButton} from './MenuButton';

const actualPlaceInApp = jest.requireActual('@/ui/placeInApp').placeInApp as typeof placeInApp;
jest.mock('@/ui/placeInApp');

const viewAt = (...place: [number, number, number, number]) =>
  ({measureInWindow: tell => tell(...place)}) as Parameters<typeof placeInApp>[0];

/** In a tall and wide browser window the application is a column in its middle. */
async function openMenu(top: number) {
  appAreaRef.current = viewAt(400, 200, 430, 932) as typeof appAreaRef.current;
  jest.mocked(placeInApp).mockReturnValue(actualPlaceInApp(viewAt(740, 200 + top, 40, 40)));
  const onChoose = jest.fn();
  const items = ['edit', 'unbind', 'upgrade'].map(tag => ({tag, title: `Do ${tag}`}));
  render(
    <MenuButton label="More" items={items} onChoose={onChoose}>
      <Text>…</Text>
    </MenuButton>,
  );
  fireEvent.press(screen.getByRole('button', {name: 'More'}));
  await screen.findByText('Do edit');
  return {onChoose, items};
}

test.each([
  ['below its button', 100, {right: 50, top: 140}],
  ['above it at the foot of the screen', 880, {right: 50, bottom: 52}],
])('the menu hangs %s', async (_, top, expected) => {
  await openMenu(top);
  const {style} = screen.UNSAFE_getByProps({role: 'menu'}).props;
  expect(StyleSheet.flatten(style)).toMatchObject(expected);
});

test('a choice closes the menu', async () => {
  const {onChoose, items} = await openMenu(100);
  fireEvent.press(screen.getByRole('menuitem', {name: 'Do unbind'}));
  expect(onChoose.mock.calls).toEqual([[items[1], 1]]);
  expect(screen.queryByText('Do edit')).toBeNull();
});

test('who hears an iPhone leaves the menu without a choice', async () => {
  const {onChoose} = await openMenu(100);
  fireEvent(screen.getByText('Do edit'), 'accessibilityEscape');
  expect(screen.queryByText('Do edit')).toBeNull();
  expect(onChoose).not.toHaveBeenCalled();
});

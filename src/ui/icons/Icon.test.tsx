/*
 * Checks `iconDrawings` against the names in the enumerations, and checks what `Icon` renders for
 * screen readers and as SVG paths.
 */
import {render} from '@testing-library/react-native';
import * as enums from '@/foundation/enums';
import {Icon, type IconName} from './Icon';
import {iconDrawings} from './iconDrawings';

/** Returns the values of all properties whose names end in "icon", at any depth. */
function findIconNames(value: unknown): string[] {
  if (typeof value !== 'object' || value === null) return [];
  // A string under another key ends the search there, because the recursive call returns an empty
  // list for it.
  return Object.entries(value).flatMap(([key, member]) =>
    /icon$/i.test(key) && typeof member === 'string' ? [member] : findIconNames(member),
  );
}

test('every icon name in the enumerations has a drawing', () => {
  const names = findIconNames(enums).filter(name => name !== '');
  // Without this minimum, the test would also pass if the search found no names at all.
  expect(names.length).toBeGreaterThan(5);
  expect(names.filter(name => !(name in iconDrawings))).toEqual([]);
});

test('an icon is visible to screen readers only if it has a label', () => {
  const screen = render(
    <>
      <Icon name="followed" label="Followed" />
      <Icon name="seek" />
    </>,
  );
  // The equality also shows that the icon without a label does not count as an image.
  expect(screen.getAllByRole('image')).toEqual([screen.getByLabelText('Followed')]);
});

test('no icon has an undefined or invalid number in its path', () => {
  const names = Object.keys(iconDrawings) as IconName[];
  const icons = names.map(name => <Icon key={name} name={name} />);
  const drawn = JSON.stringify(render(<>{icons}</>).toJSON());
  expect(drawn).toContain('"d":"M');
  expect(drawn).not.toMatch(/NaN|undefined/);
});

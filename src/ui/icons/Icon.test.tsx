import {render} from '@testing-library/react-native';
import * as enums from '@/foundation/enums';
import {drawings} from './drawings';
import {Icon, type IconName} from './Icon';

/** Every icon name in the tables of values, however deep. */
function iconNames(value: unknown): string[] {
  if (typeof value !== 'object' || value === null) return [];
  return Object.entries(value).flatMap(([key, member]) =>
    /icon$/i.test(key) && typeof member === 'string' ? [member] : iconNames(member),
  );
}

test('every value that names an icon has a drawing', () => {
  const names = iconNames(enums).filter(name => name !== '');
  expect(names.length).toBeGreaterThan(5);
  expect(names.filter(name => !(name in drawings))).toEqual([]);
});

test('an icon is read out only when it has a label', () => {
  const screen = render(
    <>
      <Icon name="followed" label="Followed" />
      <Icon name="seek" />
    </>,
  );
  expect(screen.getAllByRole('image')).toEqual([screen.getByLabelText('Followed')]);
});

test('every line of every drawing is known', () => {
  const names = Object.keys(drawings) as IconName[];
  const icons = names.map(name => <Icon key={name} name={name} />);
  const drawn = JSON.stringify(render(<>{icons}</>).toJSON());
  expect(drawn).toContain('"d":"M');
  expect(drawn).not.toMatch(/NaN|undefined/);
});

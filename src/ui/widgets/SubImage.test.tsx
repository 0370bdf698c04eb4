/*
 * Renders an image whose two fallbacks are the distinct numbers 1 and 2, then reads the `source`
 * that reaches the native image to see which was chosen.
 */
import {fireEvent, render} from '@testing-library/react-native';
import {SubImage} from './SubImage';

const picture = (uri: string) => <SubImage testID="image" source={{uri}} defaultUrl={1} defaultSource={2} />;

test.each([[''], [7 as unknown as string]])(
  'an image with the address %j shows its fallback immediately',
  address => {
    expect(render(picture(address)).getByTestId('image').props.source).toBe(1);
  },
);

test('an image shows its fallback after a failed download until its address changes', () => {
  const screen = render(picture('http://a.test/1.png'));
  const source = () => screen.getByTestId('image').props.source;
  expect(source()).toEqual({uri: 'https://a.test/1.png'});

  fireEvent(screen.getByTestId('image'), 'error', {});
  expect(source()).toBe(1);

  // The same address in a new `source` object must not retry the download, so the failure is tied
  // to the address and not to the object.
  screen.rerender(picture('http://a.test/1.png'));
  expect(source()).toBe(1);

  screen.rerender(picture('http://a.test/2.png'));
  expect(source()).toEqual({uri: 'https://a.test/2.png'});
});

import {fireEvent, render, screen} from '@testing-library/react-native';
import {ActiveButton} from './ActiveButton';

test('a button that is not active stays closed, whatever else it is given', () => {
  const press = jest.fn();
  render(<ActiveButton title="Next" isActive={false} disabled={false} onPress={press} />);
  fireEvent.press(screen.getByRole('button', {name: 'Next'}));
  expect(press).not.toHaveBeenCalled();
});

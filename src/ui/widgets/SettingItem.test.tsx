/*
 * Renders a pressable row with `isBusy` and finds it by the label that joins title and value.
 */
import {render, screen} from '@testing-library/react-native';
import {SettingItem} from './SettingItem';

test('screen readers read a busy row as busy, with its title and value', () => {
  render(<SettingItem leftTitle="Name" rightValue="West" isBusy onPress={() => undefined} />);
  expect(screen.getByLabelText('Name West')).toBeBusy();
});

import {render, screen} from '@testing-library/react-native';
import {SettingItem} from './SettingItem';

test('a busy row is announced as busy, with its title and value as the label', () => {
  render(<SettingItem leftTitle="Name" rightValue="West" isBusy onPress={() => undefined} />);
  expect(screen.getByLabelText('Name West')).toBeBusy();
});

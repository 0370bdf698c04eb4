import {render, screen} from '@testing-library/react-native';
import {SettingItem} from './SettingItem';

test('a screen reader hears that the new value of a setting is on its way', () => {
  render(<SettingItem leftTitle="Name" rightValue="West" isBusy onPress={() => undefined} />);
  expect(screen.getByRole('button', {name: /Name/})).toBeBusy();
});

import {Linking} from 'react-native';
import {handlePhoneByLocal} from './phoneCall';

test('a number is dialled as it stands, with its plus sign and behind a "#"', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  await handlePhoneByLocal(jest.fn(), '+49 89#1');
  expect(openURL).toHaveBeenCalledWith('tel:+49%2089%231');
});

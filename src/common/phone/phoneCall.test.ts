/*
 * Checks that the `tel:` address keeps "+" as it is, while a space becomes "%20" and "#" becomes
 * "%23".
 */
import {Linking} from 'react-native';
import {handlePhoneByLocal} from './phoneCall';

test('the whole phone number is dialled, including "+" and the digits after "#"', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  await handlePhoneByLocal(jest.fn(), '+49 89#1');
  expect(openURL).toHaveBeenCalledWith('tel:+49%2089%231');
});

import {Linking} from 'react-native';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import type {AppDispatch} from '@/store/rootReducer';
import {checkAndRequestPermissionForCall} from './permissions';

/**
 * Opens the phone's dialler. `_dispatch` is unused: it gives this function the same parameters as
 * `startNavigateByLocal`.
 */
export async function handlePhoneByLocal(_dispatch: AppDispatch, phoneNumber?: string | null) {
  if (!phoneNumber) return showToast(i18nt('plant_about_tips_3'));
  if (!(await checkAndRequestPermissionForCall())) return;
  try {
    // Without the encoding, the phone would ignore "#" and all digits after it. The "+" has to remain unencoded.
    await Linking.openURL(`tel:${encodeURIComponent(phoneNumber).replaceAll('%2B', '+')}`);
  } catch {
    showToast(i18nt('plant_about_tips_5'));
  }
}

/** Hands a number to the phone's dialler. */
import {Linking} from 'react-native';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import type {AppDispatch} from '@/store/rootReducer';
import {checkAndRequestPermissionForCall} from './permissions';

/** Called like `startNavigateByLocal`, beside which it stands on every page; a call needs no dispatch. */
export async function handlePhoneByLocal(_dispatch: AppDispatch, phoneNumber?: string | null) {
  if (!phoneNumber) return showToast(i18nt('plant_about_tips_3'));
  if (!(await checkAndRequestPermissionForCall())) return;
  try {
    // Encoded, or the phone would take a "#" and all behind it for another part of the address. Only the plus
    // sign of an international number has to stay as it is.
    await Linking.openURL(`tel:${encodeURIComponent(phoneNumber).replaceAll('%2B', '+')}`);
  } catch {
    showToast(i18nt('plant_about_tips_5'));
  }
}

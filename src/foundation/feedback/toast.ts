/** Shows a short message in the middle of the screen for two or three seconds. */
import {toastHostRef} from '@/foundation/holders/toastHost';
import {ColorPalette} from '@/theme/palette';

export type ToastOptions = {backgroundColor?: string; color?: string};

const createToastFunction =
  (duration: number) =>
  (text: string, onHide?: () => void, options: ToastOptions = {}) =>
    toastHostRef.current?.show({
      text,
      duration,
      backgroundColor: options.backgroundColor ?? ColorPalette.toastBgColor,
      color: options.color ?? ColorPalette.toastTextColor,
      onHide,
    });

export const showToast = createToastFunction(2000);
export const showToastLong = createToastFunction(3000);

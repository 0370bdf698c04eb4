/** Short texts in the middle of the screen that go away by themselves. */
import {toastHostRef} from '@/foundation/holders/toastHost';
import {ColorPalette} from '@/theme/palette';

export type ToastOptions = {backgroundColor?: string; color?: string};

const toastOf =
  (duration: number) =>
  (text: string, onHide?: () => void, options: ToastOptions = {}) =>
    toastHostRef.current?.show({
      text,
      duration,
      backgroundColor: options.backgroundColor ?? ColorPalette.toastBgColor,
      color: options.color ?? ColorPalette.toastTextColor,
      onHide,
    });

export const showToast = toastOf(2000);
export const showToastLong = toastOf(3000);

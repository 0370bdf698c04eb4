import {useState} from 'react';

/**
 * Returns whether a dialog is visible, and a function that hides it. Each change of `visible` or `resetKey` sets the
 * state to `visible` again, unless `visible` is undefined. For example, `resetKey` is the title of a message, so that
 * the next message opens the dialog again.
 */
export function useDialogVisibility(visible: boolean | undefined, resetKey?: string) {
  const [isShown, setShown] = useState(visible ?? false);
  const [lastProps, setLastProps] = useState({visible, resetKey});
  if (lastProps.visible !== visible || lastProps.resetKey !== resetKey) {
    setLastProps({visible, resetKey});
    if (visible !== undefined) setShown(visible);
  }
  return [isShown, () => setShown(false)] as const;
}

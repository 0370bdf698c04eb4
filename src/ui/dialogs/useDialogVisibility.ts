import {useState} from 'react';

/**
 * Returns whether a dialog is visible, and a function that hides it. If `visible` changes, the dialog is shown or
 * hidden accordingly. If `resetKey` changes, such as the title of a message, a dialog that the user has closed opens
 * again.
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

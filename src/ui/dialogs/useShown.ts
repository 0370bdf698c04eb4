/**
 * Whether a dialog is drawn. It can hide itself; whenever its `visible` property changes, that counts again.
 * A property that is not given decides nothing. `alsoWhen` names a second value whose change reads it anew.
 */
import {useState} from 'react';

export function useShown(visible: boolean | undefined, alsoWhen?: string) {
  const [isShown, setShown] = useState(visible ?? false);
  const [read, setRead] = useState({visible, alsoWhen});
  if (read.visible !== visible || read.alsoWhen !== alsoWhen) {
    setRead({visible, alsoWhen});
    if (visible !== undefined) setShown(visible);
  }
  return [isShown, () => setShown(false)] as const;
}

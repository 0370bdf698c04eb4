/** Gives the keyboard's focus back to where it was when the dialog opened. */
import {useEffect} from 'react';

export function useFocusReturn() {
  useEffect(() => {
    const opener = document.activeElement;
    return () => {
      if (opener instanceof HTMLElement && opener.isConnected) opener.focus({preventScroll: true});
    };
  }, []);
}

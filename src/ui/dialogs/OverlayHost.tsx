/** Stands around the whole application and draws one element above every screen: a dialog, a sheet, a menu. */
import {Fragment, useImperativeHandle, useRef, useState, type ReactElement, type ReactNode} from 'react';
import {overlayHostRef} from '@/foundation/holders/overlayHost';

type Shown = {element: ReactElement; turn: number};

export function OverlayHost({children}: {children: ReactNode}) {
  const [shown, setShown] = useState<Shown>();
  const lastTurn = useRef(0);

  useImperativeHandle(
    overlayHostRef,
    () => ({
      show: element => setShown({element, turn: ++lastTurn.current}),
      remove: () => setShown(undefined),
    }),
    [],
  );

  return (
    <>
      {children}
      {/* Each turn has its own key, or a dialog would take over the state of one of its kind before it. */}
      {shown && <Fragment key={shown.turn}>{shown.element}</Fragment>}
    </>
  );
}

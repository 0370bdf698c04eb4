/**
 * Stands around the application's screens and draws above them everything that is open: dialogs, sheets and
 * menus, the latest on top. They are plain views, because an iPhone presents only one native dialog at a time.
 */
import {
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
  type ReactElement,
  type ReactNode,
} from 'react';
import {StyleSheet, View} from 'react-native';
import {showToast} from '@/foundation/feedback/toast';
import {appAreaRef, overlayHostRef} from '@/foundation/holders/overlayHost';
import {i18nt} from '@/foundation/i18n/i18n';
import {ErrorBoundary} from '@/ui/feedback/ErrorBoundary';
import {PressShield, TapShield} from '@/ui/feedback/TapShield';
import {DialogLayer} from './DialogLayer';
import {OpenLayersContext, useLayers} from './openLayers';
import {useAreaFocus} from './useAreaFocus';

type Shown = {element: ReactElement; turn: number};

export function OverlayHost({children}: {children: ReactNode}) {
  const [shown, setShown] = useState<Shown>();
  const lastTurn = useRef(0);
  const {layers, openLayers} = useLayers();
  const front = layers.at(-1);
  const latestFront = useRef(front);

  useLayoutEffect(() => {
    latestFront.current = front;
  }, [front]);

  useImperativeHandle(
    overlayHostRef,
    () => ({
      show: element => setShown({element, turn: ++lastTurn.current}),
      remove: () => setShown(undefined),
      hasDialog: () => latestFront.current !== undefined,
      pressBack() {
        const dialog = latestFront.current;
        dialog?.onBackKey?.();
        return dialog !== undefined;
      },
    }),
    [],
  );

  return (
    <OpenLayersContext value={openLayers}>
      <View ref={appAreaRef} collapsable={false} style={styles.whole}>
        <Screens isCovered={front !== undefined}>{children}</Screens>
        {shown && (
          // Each turn has its own key, or a dialog would take over the state of one of its kind before it.
          <ErrorBoundary key={shown.turn} onFail={tellFailure}>
            {shown.element}
          </ErrorBoundary>
        )}
        {layers.map(({id, ...layer}) => (
          <ErrorBoundary
            key={id}
            onFail={() => {
              openLayers.take(id);
              tellFailure();
            }}
          >
            <DialogLayer {...layer} isCovered={id !== front?.id} />
          </ErrorBoundary>
        ))}
        <TapShield key={front?.id} />
        <PressShield />
      </View>
    </OpenLayersContext>
  );
}

const tellFailure = () => showToast(i18nt('servicesutils_5'));

function Screens({isCovered, children}: {isCovered: boolean; children: ReactNode}) {
  const area = useAreaFocus(isCovered, false);
  return (
    <View ref={area} aria-hidden={isCovered} collapsable={false} style={styles.whole}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({whole: {flex: 1}});

import {
  type ReactElement,
  type ReactNode,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import {StyleSheet, View} from 'react-native';
import {showToast} from '@/foundation/feedback/toast';
import {appAreaRef, overlayHostRef} from '@/foundation/holders/overlayHost';
import {i18nt} from '@/foundation/i18n/i18n';
import {ErrorBoundary} from '@/ui/feedback/ErrorBoundary';
import {GlobalTapShield, TapShield} from '@/ui/feedback/TapShield';
import {DialogLayer} from './DialogLayer';
import {DialogRegistryContext, useOpenDialogs} from './dialogRegistry';
import {useFocusScope} from './useFocusScope';

type ShownElement = {element: ReactElement; key: number};

/**
 * Renders the screens, and above them all open dialogs, sheets and menus, the latest on top. These are plain views,
 * because an iPhone can show only one native modal at a time.
 */
export function OverlayHost({children}: {children: ReactNode}) {
  const [shown, setShown] = useState<ShownElement>();
  const lastKey = useRef(0);
  const {layers, registry} = useOpenDialogs();
  const front = layers.at(-1);
  const latestFront = useRef(front);

  useLayoutEffect(() => {
    latestFront.current = front;
  }, [front]);

  useImperativeHandle(
    overlayHostRef,
    () => ({
      show: element => setShown({element, key: ++lastKey.current}),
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
    <DialogRegistryContext value={registry}>
      <View ref={appAreaRef} collapsable={false} style={styles.whole}>
        <Screens isCovered={front !== undefined}>{children}</Screens>
        {shown && (
          // With a new `key`, the next dialog does not take over the state of a previous one of the same type.
          <ErrorBoundary key={shown.key} onFail={showErrorMessage}>
            {shown.element}
          </ErrorBoundary>
        )}
        {layers.map(({id, ...layer}) => (
          <ErrorBoundary
            key={id}
            onFail={() => {
              registry.remove(id);
              showErrorMessage();
            }}
          >
            <DialogLayer {...layer} isCovered={id !== front?.id} />
          </ErrorBoundary>
        ))}
        <TapShield key={front?.id} />
        <GlobalTapShield />
      </View>
    </DialogRegistryContext>
  );
}

const showErrorMessage = () => showToast(i18nt('servicesutils_5'));

function Screens({isCovered, children}: {isCovered: boolean; children: ReactNode}) {
  const area = useFocusScope(isCovered, false);
  return (
    <View ref={area} aria-hidden={isCovered} collapsable={false} style={styles.whole}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({whole: {flex: 1}});

/**
 * The frame of every dialog and sheet: a layer above the whole application with a dimming veil. In a wide
 * browser window it covers the column in which the application stands.
 */
import {useEffect, useEffectEvent, useState, type ReactNode} from 'react';
import {Animated, Modal, StyleSheet, View} from 'react-native';
import {addBackListener} from '@/foundation/platform/backButton';
import {appColumn} from '@/theme/appWindow';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {ToastHost} from '@/ui/feedback/ToastHost';
import {glide} from '@/ui/motion';
import {TapArea} from './TapArea';
import {useFocusReturn} from './useFocusReturn';

type ModalFrameProps = {
  visible?: boolean;
  /** A dialog appears in the middle, a sheet rises from the bottom edge, a panel fills the screen as it likes. */
  place?: 'centre' | 'bottom' | 'whole';
  veilColor?: string;
  /** Without it the veil swallows the tap. */
  onPressVeil?: () => void;
  /** The back key of the phone, Escape and the back button in the browser. Without it they do nothing. */
  onBackKey?: () => void;
  /** What a screen reader says when the dialog opens. */
  label?: string;
  children?: ReactNode;
};

export function ModalFrame({visible = true, label, ...content}: ModalFrameProps) {
  return (
    <Modal
      visible={visible}
      transparent
      animationType="none"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={() => content.onBackKey?.()}
      aria-label={label}
    >
      <ModalContent {...content} />
    </Modal>
  );
}

type ModalContentProps = Omit<ModalFrameProps, 'visible' | 'label'>;

function ModalContent({
  place = 'centre',
  veilColor = ColorPalette.maskerColor,
  onPressVeil,
  onBackKey,
  children,
}: ModalContentProps) {
  const [arrival] = useState(() => new Animated.Value(0));
  useEffect(() => glide(arrival, 1), [arrival]);
  useFocusReturn();

  // The back key of a phone finds the dialog by itself; a browser's back button would turn to the page below.
  const takeBackButton = useEffectEvent(() => {
    onBackKey?.();
    return true;
  });
  useEffect(() => addBackListener(() => takeBackButton()), []);

  const translateY = arrival.interpolate({inputRange: [0, 1], outputRange: [comingFrom[place], 0]});

  return (
    // A browser puts the keyboard's focus here first, so that no button looks chosen before anyone has moved.
    <View tabIndex={-1} style={styles.window}>
      <View style={appColumn ? [styles.column, appColumn] : styles.fill}>
        <Animated.View style={[StyleSheet.absoluteFill, {backgroundColor: veilColor, opacity: arrival}]} />
        <TapArea testID="veil" style={StyleSheet.absoluteFill} onPress={onPressVeil} />
        <Animated.View
          pointerEvents="box-none"
          style={[styles.fill, styles[place], {opacity: arrival, transform: [{translateY}]}]}
        >
          {children}
        </Animated.View>
        <ToastHost />
      </View>
    </View>
  );
}

const comingFrom = {centre: scaleSize(12), bottom: scaleSize(96), whole: 0};

const styles = StyleSheet.create({
  window: {flex: 1, alignItems: 'center', justifyContent: 'center', outlineStyle: 'solid', outlineWidth: 0},
  column: {overflow: 'hidden'},
  fill: {flex: 1, alignSelf: 'stretch'},
  centre: {justifyContent: 'center'},
  bottom: {justifyContent: 'flex-end'},
  whole: {},
});

import {type BarcodeType, CameraView} from 'expo-camera';
import {useEffect, useRef} from 'react';
import {StyleSheet, View} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {prepareBarcodeReader} from './prepareBarcodeReader';

type BarcodeScannerProps = {
  isTorchOn: boolean;
  /** Receives the text of a code. The scanner then pauses until `resume` is called. */
  onRead: (text: string, resume: () => void) => void;
  /** Called if there is no camera, or if the permission for it is missing. */
  onNoCamera: () => void;
};

const barcodeTypes: BarcodeType[] = ['qr', 'code128', 'code39', 'code93', 'datamatrix'];

/** Milliseconds between `resume` and the next code, so that the user can read a message about the previous one. */
const PAUSE_AFTER_CODE = 2000;
/** Milliseconds. The same code is only read again if the camera has not seen it for this time. */
const MIN_ABSENCE = 1000;

/** The image of the camera with a frame for the code on the label of a data logger. */
export function BarcodeScanner({isTorchOn, onRead, onNoCamera}: BarcodeScannerProps) {
  const isPaused = useRef(false);
  const lastCode = useRef({text: '', time: 0});
  // In a browser, `CameraView` always calls the first `onBarcodeScanned` that it received. Through this ref, that
  // function calls the current `onRead`.
  const latestOnRead = useRef(onRead);
  useEffect(() => {
    latestOnRead.current = onRead;
  });

  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    prepareBarcodeReader();
    return () => clearTimeout(timer.current);
  }, []);

  const resume = () => {
    timer.current = setTimeout(() => {
      isPaused.current = false;
    }, PAUSE_AFTER_CODE);
  };
  const handleCode = ({data: text}: {data: string}) => {
    const time = Date.now();
    const isStillVisible = text === lastCode.current.text && time - lastCode.current.time < MIN_ABSENCE;
    lastCode.current = {text, time};
    if (isPaused.current || isStillVisible) return;
    isPaused.current = true;
    latestOnRead.current(text, resume);
  };

  return (
    <View style={StyleSheet.absoluteFill}>
      <CameraView
        facing="back"
        enableTorch={isTorchOn}
        barcodeScannerSettings={{barcodeTypes}}
        onBarcodeScanned={handleCode}
        onMountError={onNoCamera}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.middle}>
        <View style={styles.frame}>
          {corners.map(corner => (
            <View key={corner} style={[styles.corner, styles[corner]]} />
          ))}
        </View>
      </View>
    </View>
  );
}

const corners = ['topLeft', 'topRight', 'bottomLeft', 'bottomRight'] as const;

const LINE = scaleSize(4);
const ROUND = scaleSize(12);

const styles = StyleSheet.create({
  middle: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  frame: {width: scaleSize(260), height: scaleSize(260)},
  corner: {
    position: 'absolute',
    width: scaleSize(36),
    height: scaleSize(36),
    borderColor: ColorPalette.white,
  },
  topLeft: {top: 0, left: 0, borderTopWidth: LINE, borderLeftWidth: LINE, borderTopLeftRadius: ROUND},
  topRight: {top: 0, right: 0, borderTopWidth: LINE, borderRightWidth: LINE, borderTopRightRadius: ROUND},
  bottomLeft: {
    bottom: 0,
    left: 0,
    borderBottomWidth: LINE,
    borderLeftWidth: LINE,
    borderBottomLeftRadius: ROUND,
  },
  bottomRight: {
    bottom: 0,
    right: 0,
    borderBottomWidth: LINE,
    borderRightWidth: LINE,
    borderBottomRightRadius: ROUND,
  },
});

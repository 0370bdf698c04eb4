/** The camera with a frame to aim with. It reads the codes that stand on the labels of data loggers. */
import {CameraView, type BarcodeType} from 'expo-camera';
import {useEffect, useRef} from 'react';
import {StyleSheet, View} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {prepareCodeReader} from './codeReader';

type ScannerProps = {
  isLit: boolean;
  /** After a code no other is read until `goOn` is called, and a moment more. */
  onRead: (text: string, goOn: () => void) => void;
  /** There is no camera, or the user does not let it be used. */
  onNoCamera: () => void;
};

const barcodeTypes: BarcodeType[] = ['qr', 'code128', 'code39', 'code93', 'datamatrix'];

/** Time to read why nothing came of a code. */
const PAUSE = 2000;
/** A code that has been out of the picture for as long is meant anew. */
const ABSENCE = 1000;

export function Scanner({isLit, onRead, onNoCamera}: ScannerProps) {
  const isBusy = useRef(false);
  const last = useRef({text: '', time: 0});
  // A browser keeps the first function that it is given.
  const latest = useRef(onRead);
  useEffect(() => {
    latest.current = onRead;
  });

  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    prepareCodeReader();
    return () => clearTimeout(timer.current);
  }, []);

  const goOn = () => {
    timer.current = setTimeout(() => {
      isBusy.current = false;
    }, PAUSE);
  };
  const read = ({data: text}: {data: string}) => {
    const time = Date.now();
    const isStillThere = text === last.current.text && time - last.current.time < ABSENCE;
    last.current = {text, time};
    if (isBusy.current || isStillThere) return;
    isBusy.current = true;
    latest.current(text, goOn);
  };

  return (
    <View style={StyleSheet.absoluteFill}>
      <CameraView
        facing="back"
        enableTorch={isLit}
        barcodeScannerSettings={{barcodeTypes}}
        onBarcodeScanned={read}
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

/*
 * Shows the camera picture between a header and a foot with a hint and buttons, and turns a label
 * that was read into an action. A label goes from the scanner to `handleLabel`, which takes the
 * serial number out of it and gives it to `runScanAction` along with the function that lets
 * scanning go on. Camera access decides whether the scanner is mounted, which hint is shown and
 * whether there is a torch button. The torch state is kept in the store and so outlives this page,
 * which is why the page switches it off when it is hidden or closed.
 */
import {useEffect, useEffectEvent} from 'react';
import {Image, StyleSheet, View, type ImageSourcePropType} from 'react-native';
import {HeaderBar} from '@/common/navigation/HeaderBar';
import {HeaderIconButton} from '@/common/navigation/HeaderIconButton';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {parseGatewaySnAndPwdFromScanResult} from '@/domain/devices/dataLoggers';
import {usePreloadWifiInstructions} from '@/domain/devices/usePreloadWifiInstructions';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {formatScanPageTitle} from '@/foundation/platform/application';
import torchOff from '@/resources/assets/btn_flashlight_off_white.png';
import torchOn from '@/resources/assets/btn_flashlight_on_white.png';
import keyboard from '@/resources/assets/btn_manual_input_sn_white.png';
import {UPDATE_FLASH_LIGHT_STATE} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {BarcodeScanner} from './BarcodeScanner';
import {useCameraAccess} from './useCameraAccess';
import {useScanAction, type ScanParams} from './useScanAction';

/** Scans the serial number on the label of a data logger, then runs the action for which the page was opened. */
export function ScanPage({navigation, route}: ScreenProps<ScanParams | undefined>) {
  const dispatch = useAppDispatch();
  const isTorchOn = useAppSelector(state => state.common.isFlashLightOn);
  // While the permission is still being checked, `canUseCamera` and `isUnavailable` are both
  // false: no scanner is mounted yet, but the normal hint and the torch button are already shown.
  const {isVisible, canUseCamera, isUnavailable, reportNoCamera} = useCameraAccess();
  const {bottom} = useInsets();

  const setTorch = (isFlashLightOn: boolean) =>
    dispatch({type: UPDATE_FLASH_LIGHT_STATE, payload: {isFlashLightOn}});
  // The parameters of the route choose the action. `onOpen` reaches only the local mode action, so
  // for the others the torch goes off through the effect below, once this page is no longer
  // visible.
  const {runScanAction} = useScanAction({
    navigation,
    params: route.params,
    onOpen: () => setTorch(false),
  });

  // The scanner waits for `resume` before it reports another code. With a serial number,
  // `runScanAction` takes over the duty to call it, as its `onStay`; a label without one resumes
  // at once, so a foreign barcode does not stop the scanning.
  const handleLabel = (label: string, resume: () => void) => {
    const {loggerSn} = parseGatewaySnAndPwdFromScanResult(label);
    if (loggerSn) runScanAction(loggerSn, resume);
    else resume();
  };

  usePreloadWifiInstructions();

  // `setTorch` is a new function after each render. If the effect depended on it, pressing the
  // torch button would change the store, render the page, run the cleanup and put the torch out
  // again at once. The effect event keeps it out of the dependencies.
  const turnOffTorch = useEffectEvent(() => setTorch(false));
  useEffect(() => {
    // Only a visible page registers the cleanup, so the torch is switched off when `isVisible`
    // goes from true to false or the page unmounts, but not when the page appears.
    if (!isVisible) return;
    return () => void turnOffTorch();
  }, [isVisible]);

  // Hiding the page unmounts the scanner, and showing it mounts a new one after a new permission
  // check. The title falls back to WIFI_CONFIG, which is also the default in `useScanAction`, so
  // the two must change together. The page for typing gets the same route parameters, so a typed
  // number serves the same purpose as a scanned one.
  return (
    <View style={styles.screen}>
      {isVisible && canUseCamera && (
        <BarcodeScanner isTorchOn={isTorchOn} onRead={handleLabel} onNoCamera={reportNoCamera} />
      )}
      <HeaderBar
        ignoresBackTo
        title={formatScanPageTitle(route.params?.actionType ?? Constant.SCAN_CODE_ACTION.WIFI_CONFIG)}
        right={
          <HeaderIconButton
            icon="interpretation"
            label={i18nt('snhelppage_1')}
            onPress={() => navigation.push('SnHelpPage')}
          />
        }
      />
      <View style={[styles.foot, {paddingBottom: bottom + spacing.s24}]}>
        <SubText t14 color={ColorPalette.white} style={styles.hint}>
          {i18nt(isUnavailable ? 'system_permission7' : 'scanpage_1')}
        </SubText>
        <View style={styles.buttons}>
          <PictureButton
            picture={keyboard}
            title={i18nt('scanpage_2')}
            onPress={() => navigation.push('InputSnPage', route.params)}
          />
          {!isUnavailable && (
            <PictureButton
              picture={isTorchOn ? torchOn : torchOff}
              title={i18nt(isTorchOn ? 'scanpage_3' : 'scanpage_4')}
              onPress={() => setTorch(!isTorchOn)}
            />
          )}
        </View>
      </View>
    </View>
  );
}

type PictureButtonProps = {picture: ImageSourcePropType; title: string; onPress: () => void};

const PictureButton = ({picture, title, onPress}: PictureButtonProps) => (
  <SubTouchableOpacity onPress={onPress} style={styles.button}>
    <Image source={picture} style={styles.picture} />
    <SubText t13 color={ColorPalette.white} numberOfLines={2} style={styles.hint}>
      {title}
    </SubText>
  </SubTouchableOpacity>
);

/**
 * The buttons share the row equally up to a maximum width, so the keyboard button stays centred
 * and does not stretch when the torch button is left out.
 */
const styles = StyleSheet.create({
  screen: {flex: 1, justifyContent: 'space-between', backgroundColor: ColorPalette.f1F252C},
  foot: {
    rowGap: spacing.s16,
    paddingTop: spacing.s16,
    paddingHorizontal: spacing.s16,
    backgroundColor: ColorPalette.black60,
  },
  hint: {textAlign: 'center'},
  buttons: {flexDirection: 'row', justifyContent: 'center', columnGap: spacing.s12},
  button: {
    flex: 1,
    maxWidth: scaleSize(180),
    alignItems: 'center',
    rowGap: spacing.s8,
    padding: spacing.s8,
    borderRadius: radius.card,
  },
  picture: {width: scaleSize(48), height: scaleSize(48)},
});

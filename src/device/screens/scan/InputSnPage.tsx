/*
 * Takes a typed serial number and passes it to the same kind of action that a scan would start.
 * The text lives in local state, `useScanAction` does the work and reports through `isAdding`
 * while it is busy, and `useTorch` controls the light. The button and the keyboard's done key both
 * lead to `runScanAction`. The torch is switched off when the action opens something and when the
 * user leaves the page.
 */
import {CameraView} from 'expo-camera';
import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {HeaderBackButton} from '@/common/navigation/HeaderBackButton';
import {HeaderIconButton} from '@/common/navigation/HeaderIconButton';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {useOnLeave} from '@/common/navigation/useOnLeave';
import {KeyboardAwareScroll} from '@/common/screens/KeyboardAwareScroll';
import {ThemedStatusBar} from '@/common/screens/ThemedStatusBar';
import {i18nt} from '@/foundation/i18n/i18n';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {scaleSize, setFontSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {ActiveButton} from '@/ui/widgets/ActiveButton';
import {DisabledArea} from '@/ui/widgets/DisabledArea';
import {SubTextInput} from '@/ui/widgets/SubTextInput';
import {type ScanParams, useScanAction} from './useScanAction';
import {useTorch} from './useTorch';

/** Lets the user type the serial number of a data logger whose label the camera cannot read. */
export function InputSnPage({navigation, route}: ScreenProps<ScanParams | undefined>) {
  // Holds the text exactly as the input reports it; this page neither trims nor checks it, apart
  // from refusing an empty one.
  const [sn, setSn] = useState('');
  const {isTorchOn, setTorch, hasTorch, needsCameraView, reportNoCamera} = useTorch();
  const {runScanAction, isAdding} = useScanAction({
    navigation,
    params: route.params,
    // Switches the light off as soon as the action opens its target, in addition to the handler
    // for leaving the page below.
    onOpen: () => void setTorch(false),
  });
  useOnLeave(navigation, () => void setTorch(false));

  // Has no dependency list on purpose of the header: it runs after every render, so the buttons
  // always use the current torch state. With an empty list, the icon and its `onPress` would keep
  // the `isTorchOn` of the first render. The torch button is left out when `hasTorch` is false.
  useEffect(() => {
    navigation.setOptions({
      headerLeft: () => <HeaderBackButton ignoresBackTo backButtonColor={ColorPalette.white} />,
      headerRight: () => (
        <View style={styles.icons}>
          <HeaderIconButton
            icon="interpretation"
            label={i18nt('snhelppage_1')}
            onPress={() => navigation.push('SnHelpPage')}
          />
          {hasTorch && (
            <HeaderIconButton
              icon={isTorchOn ? 'flashlight-on' : 'flashlight-off'}
              label={i18nt(isTorchOn ? 'scanpage_3' : 'scanpage_4')}
              onPress={() => void setTorch(!isTorchOn)}
            />
          )}
        </View>
      ),
    });
  });

  // `enableTorch` is constant on the camera view, so mounting and unmounting that view is what
  // turns its light on and off. The done key needs its own test for an empty text, because it does
  // not go through the button, which is inactive in that case. While `isAdding` is true, the form
  // is disabled and the button shows that it is loading.
  return (
    <View style={CommonStyles.container}>
      <ThemedStatusBar />
      {needsCameraView && <CameraView enableTorch onMountError={reportNoCamera} style={styles.torch} />}
      <KeyboardAwareScroll contentContainerStyle={styles.content}>
        <DisabledArea isDisabled={isAdding} style={styles.form}>
          <View style={styles.field}>
            <SubText t12 color={ColorPalette.f707487}>
              {i18nt('inputsnpage_2')}
            </SubText>
            <SubTextInput
              autoFocus
              aria-label={i18nt('inputsnpage_2')}
              placeholder={i18nt('inputsnpage_3')}
              placeholderTextColor={ColorPalette.textHintColor}
              autoCapitalize="none"
              autoCorrect={false}
              autoComplete="off"
              returnKeyType="done"
              statusIcon={sn !== ''}
              onValueChange={setSn}
              onSubmitEditing={() => sn && runScanAction(sn)}
              containerStyle={styles.line}
              textInputStyle={styles.input}
            />
          </View>
          <ActiveButton
            title={i18nt('inputsnpage_4')}
            isActive={sn !== ''}
            loading={isAdding}
            onPress={() => runScanAction(sn)}
          />
        </DisabledArea>
      </KeyboardAwareScroll>
    </View>
  );
}

/**
 * `torch` is a single point outside the normal layout: the camera view has to be mounted for its
 * light, but its image is not meant to be seen and must not move the form.
 */
const styles = StyleSheet.create({
  icons: {flexDirection: 'row', marginRight: spacing.s4},
  torch: {position: 'absolute', width: 1, height: 1},
  content: {padding: spacing.s16},
  form: {rowGap: spacing.s24},
  field: {
    rowGap: spacing.s4,
    padding: spacing.s16,
    paddingBottom: spacing.s8,
    borderRadius: radius.card,
    backgroundColor: ColorPalette.white,
  },
  line: {minHeight: scaleSize(44), paddingHorizontal: 0},
  // Large digits of equal width are easier to compare with those on the label.
  input: {fontSize: setFontSize(20), fontVariant: ['tabular-nums'], letterSpacing: 1},
});

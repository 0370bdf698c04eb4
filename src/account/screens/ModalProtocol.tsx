/*
 * Asks for consent to the agreements in a dialog that has up to two rounds, both drawn by the same
 * component. The local flag `hasRefused` picks the texts, the button titles and the effect of the
 * refusing button, while the agreeing button calls `onAgree` in either round. Visibility and the
 * busy state belong to the parent.
 */
import {useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {withAppName} from '@/foundation/i18n/withAppName';
import {exitApp} from '@/foundation/platform/exit';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {scaleSize, setFontSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {DialogTitle} from '@/ui/dialogs/DialogTitle';
import {ModalFrame} from '@/ui/dialogs/ModalFrame';
import {SubText} from '@/ui/text/SubText';
import {ActiveButton} from '@/ui/widgets/ActiveButton';
import {RimlessButton} from '@/ui/widgets/RimlessButton';
import {ConsentText} from './ConsentText';

type ModalProtocolProps = {
  isVisible: boolean;
  /** True while the consent is being sent to the service. */
  isBusy?: boolean;
  /**
   * Can come from either round. The parent then has to set `isVisible` to false, because nothing
   * here hides the dialog.
   */
  onAgree: () => void;
};

/**
 * Prompts users to accept the agreements, for example after these have changed. Users who disagree are prompted once
 * more. If they disagree again, the application closes.
 */
export function ModalProtocol({isVisible, isBusy = false, onAgree}: ModalProtocolProps) {
  // Held outside `ModalFrame`, so the value survives when the changed `key` mounts a new frame.
  const [hasRefused, setRefused] = useState(false);
  // While `isBusy` is true, the refusing button is disabled, so it cannot close the application
  // before the consent has been sent.
  return (
    // `key` opens a new dialog for the second prompt. Otherwise a double tap on "Disagree" would close the application.
    <ModalFrame key={String(hasRefused)} visible={isVisible} label={i18nt('AS44')}>
      <View style={[CommonStyles.modalView, styles.card]}>
        <DialogTitle style={styles.title}>{i18nt('AS44')}</DialogTitle>
        <ScrollView style={styles.text}>{hasRefused ? <LastWarning /> : <Explanation />}</ScrollView>
        <ActiveButton
          title={i18nt(hasRefused ? 'user_privacy_agree' : 'ticket158')}
          height={scaleSize(40)}
          loading={isBusy}
          onPress={onAgree}
          style={styles.agreement}
        />
        <RimlessButton
          title={i18nt(hasRefused ? 'AS56' : 'all33')}
          titleStyle={styles.refusal}
          disabled={isBusy}
          disabledStyle={styles.quiet}
          onPress={hasRefused ? exitApp : () => setRefused(true)}
        />
      </View>
    </ModalFrame>
  );
}

/**
 * The first two texts are joined without a separator, so a space between them has to be part of
 * the texts.
 */
function Explanation() {
  return (
    <>
      <ConsentText {...textProps} before={withAppName('AS45') + withAppName('AS46')} after={i18nt('AS47')} />
      <SubText {...textProps} style={[textProps.style, styles.request]}>
        {withAppName('AS48')}
      </SubText>
    </>
  );
}

const LastWarning = () => <ConsentText {...textProps} before={i18nt('AS54')} after={i18nt('AS55')} />;

/**
 * `text` takes the height of a short text and scrolls a longer one once it reaches 250 scaled
 * units.
 */
const styles = StyleSheet.create({
  card: {flexShrink: 1, paddingHorizontal: spacing.s24},
  title: {marginTop: spacing.s24, marginBottom: spacing.s16},
  text: {alignSelf: 'stretch', flexGrow: 0, flexShrink: 1, maxHeight: scaleSize(250)},
  paragraph: {lineHeight: setFontSize(20)},
  request: {marginTop: scaleSize(25)},
  agreement: {alignSelf: 'stretch', marginTop: spacing.s24},
  refusal: {color: ColorPalette.textCancelColor},
  quiet: {backgroundColor: ColorPalette.transparent},
});

/**
 * Has to stand below `styles`, which it reads as soon as the module loads. The components above
 * read it only when they render.
 */
const textProps = {t14: true, color: ColorPalette.textContentColor, style: styles.paragraph};

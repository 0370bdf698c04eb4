/*
 * Shows the last prompt before the application closes. It keeps no state: the parent shows it by
 * mounting it and removes it again after `onAgree`. The back key and the refusing button both lead
 * to `exitApp`, so agreeing is the one way to go on.
 */
import {StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {withAppName} from '@/foundation/i18n/withAppName';
import {exitApp} from '@/foundation/platform/exit';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {setFontSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {ButtonBar} from '@/ui/dialogs/ButtonBar';
import {DialogScrollView} from '@/ui/dialogs/DialogScrollView';
import {DialogTitle} from '@/ui/dialogs/DialogTitle';
import {ModalFrame} from '@/ui/dialogs/ModalFrame';
import {ConsentText} from './ConsentText';

/**
 * Prompts users once more who have disagreed on `PrivacyServiceAgreementPage`. If they disagree again, the application
 * closes.
 */
export function ModalProtocolConfirmation({onAgree}: {onAgree: () => void}) {
  // Serves as the label of the frame and as the visible heading, so that both have the same words.
  const title = withAppName('AS53');
  return (
    <ModalFrame label={title} onBackKey={exitApp}>
      <View style={[CommonStyles.modalView, styles.card]}>
        <DialogScrollView>
          <DialogTitle style={styles.title}>{title}</DialogTitle>
          <ConsentText
            t14
            color={ColorPalette.textContentColor}
            before={i18nt('AS54')}
            after={i18nt('AS55')}
            style={styles.text}
          />
        </DialogScrollView>
        <ButtonBar
          isDebounced
          negative={{text: i18nt('AS56'), onPress: exitApp}}
          positive={{text: i18nt('ticket158'), onPress: onAgree}}
        />
      </View>
    </ModalFrame>
  );
}

/**
 * In `title`, `marginBottom` overrides `margin` for that one side. `card` may shrink, which leaves
 * a long text to the scroll view.
 */
const styles = StyleSheet.create({
  card: {flexShrink: 1},
  title: {margin: spacing.s24, marginBottom: spacing.s12},
  text: {marginHorizontal: spacing.s24, marginBottom: spacing.s24, lineHeight: setFontSize(21)},
});

/*
 * Shows the consent text in a dialog with one button to refuse and one to accept. The dialog keeps
 * no state and does not close itself: the parent has to change `isVisible` after either answer. It
 * records no consent either, but reports the choice through the two callbacks.
 */
import {StyleSheet, View} from 'react-native';
import {ConsentText} from '@/account/screens/ConsentText';
import {i18nt} from '@/foundation/i18n/i18n';
import {getCommaBefore} from '@/foundation/i18n/separators';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {setFontSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {ButtonBar} from '@/ui/dialogs/ButtonBar';
import {ModalFrame} from '@/ui/dialogs/ModalFrame';

/**
 * `onRefuse` is also used for the back key, so closing the dialog that way counts as a refusal,
 * not as consent.
 */
type ModalProtocolTipsProps = {isVisible: boolean; onAgree: () => void; onRefuse: () => void};

/** Prompts users to accept the agreements if they press "Next" without having done so. */
export const ModalProtocolTips = ({isVisible, onAgree, onRefuse}: ModalProtocolTipsProps) => (
  <ModalFrame visible={isVisible} onBackKey={onRefuse} label={i18nt('modal_protocol_tips_1')}>
    <View style={CommonStyles.modalView}>
      <ConsentText
        t15
        color={ColorPalette.textContentColor}
        before={i18nt('modal_protocol_tips_1')}
        service={i18nt('modal_protocol_tips_2')}
        between={getCommaBefore(i18nt('modal_protocol_tips_3'))}
        privacy={i18nt('modal_protocol_tips_3')}
        style={styles.text}
      />
      <ButtonBar
        isDebounced
        negative={{text: i18nt('modal_protocol_tips_4'), onPress: onRefuse}}
        positive={{text: i18nt('modal_protocol_tips_5'), onPress: onAgree}}
      />
    </View>
  </ModalFrame>
);

/**
 * The margin surrounds the text alone, so the button bar below is not indented by it.
 */
const styles = StyleSheet.create({
  text: {margin: spacing.s24, lineHeight: setFontSize(22), textAlign: 'center'},
});

/** The question mark behind the title of a field that needs an explanation. */
import {StyleSheet} from 'react-native';
import type {MessageKey} from '@/catalogue';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {showPlantTip} from '@/ui/dialogs/ModalPlantTip';
import {IconButton} from '@/ui/widgets/IconButton';

/**
 * The button shows just an icon, so its label names the field for screen readers: a title
 * translated as "Currency" gives "Currency: ?". The texts of the tip are translated when the user
 * presses the button, not when it is rendered.
 */
export const FieldTip = ({title, content}: {title: MessageKey; content: MessageKey}) => (
  <IconButton
    icon="interpretation"
    label={`${i18nt(title)}: ?`}
    iconProps={{size: scaleSize(16), color: ColorPalette.f92959C}}
    containerStyle={styles.tip}
    onPress={() => showPlantTip({title: i18nt(title), content: i18nt(content)})}
  />
);

const styles = StyleSheet.create({tip: {marginLeft: spacing.s4}});

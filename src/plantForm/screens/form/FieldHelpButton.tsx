import {StyleSheet, View} from 'react-native';
import type {MessageKey} from '@/catalogue';
import {i18nt} from '@/foundation/i18n/i18n';
import {spacing} from '@/theme/spacing';
import {TipButton} from '@/ui/widgets/TipButton';

/** The question mark after the title of a field, which opens an explanation. */
export const FieldHelpButton = ({title, content}: {title: MessageKey; content: MessageKey}) => (
  <View style={styles.tip}>
    <TipButton subject={i18nt(title)} title={i18nt(title)} content={i18nt(content)} />
  </View>
);

const styles = StyleSheet.create({tip: {marginLeft: spacing.s4}});

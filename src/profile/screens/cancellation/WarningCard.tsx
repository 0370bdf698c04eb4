import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize, setFontSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SectionCard} from '@/ui/widgets/SectionCard';

/** A card with a warning icon, for what the user should know before deleting the account. */
export const WarningCard = ({title, children}: {title: string; children: ReactNode}) => (
  <SectionCard style={styles.card}>
    <View style={styles.heading}>
      <Icon name="tixing" size={scaleSize(20)} color={ColorPalette.remindColor} />
      <SubText t15 bold accessibilityRole="header" style={styles.title}>
        {title}
      </SubText>
    </View>
    {children}
  </SectionCard>
);

const styles = StyleSheet.create({
  // `CardPage` already adds space between its cards.
  card: {marginBottom: 0},
  heading: {flexDirection: 'row', columnGap: spacing.s8},
  title: {flex: 1, lineHeight: setFontSize(20)},
});

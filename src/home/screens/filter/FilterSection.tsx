import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';

/** A section of a filter, with a title above its options or fields. */
export const FilterSection = ({title, children}: {title: string; children: ReactNode}) => (
  <View role="group" aria-label={title} style={styles.card}>
    <SubText t14 bold numberOfLines={2} style={styles.title}>
      {title}
    </SubText>
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: {paddingVertical: spacing.s16},
  title: {marginHorizontal: spacing.s20},
});

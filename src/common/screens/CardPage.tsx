import type {ReactNode} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {CommonStyles} from '@/theme/commonStyles';
import {spacing} from '@/theme/spacing';
import {BottomInset} from '@/ui/lists/BottomInset';
import {ThemedStatusBar} from './ThemedStatusBar';

/** A page with cards below one another. Scrolls if they do not fit. */
export const CardPage = ({children}: {children: ReactNode}) => (
  <ScrollView style={CommonStyles.container} contentContainerStyle={styles.content}>
    <ThemedStatusBar />
    {children}
    <BottomInset />
  </ScrollView>
);

const styles = StyleSheet.create({content: {flexGrow: 1, gap: spacing.s12, padding: spacing.s16}});

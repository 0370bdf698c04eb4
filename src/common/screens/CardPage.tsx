import type {ReactNode} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {CommonStyles} from '@/theme/commonStyles';
import {spacing} from '@/theme/spacing';
import {PageEnd} from '@/ui/lists/PageEnd';
import {LightStatusBar} from './LightStatusBar';

/** A page with cards below one another. Scrolls if they do not fit. */
export const CardPage = ({children}: {children: ReactNode}) => (
  <ScrollView style={CommonStyles.container} contentContainerStyle={styles.content}>
    <LightStatusBar />
    {children}
    <PageEnd />
  </ScrollView>
);

const styles = StyleSheet.create({content: {flexGrow: 1, gap: spacing.s12, padding: spacing.s16}});

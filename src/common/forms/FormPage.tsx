/** The fields of a form below one another, on white. */
import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {KeyboardAwareScroll} from '@/common/screens/KeyboardAwareScroll';
import {LightStatusBar} from '@/common/screens/LightStatusBar';
import {CommonStyles} from '@/theme/commonStyles';
import {spacing} from '@/theme/spacing';

export const FormPage = ({children}: {children: ReactNode}) => (
  <KeyboardAwareScroll style={CommonStyles.containerWhite} contentContainerStyle={styles.content}>
    <LightStatusBar />
    {children}
  </KeyboardAwareScroll>
);

const styles = StyleSheet.create({content: {gap: spacing.s16, padding: spacing.s24}});

import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {KeyboardAwareScroll} from '@/common/screens/KeyboardAwareScroll';
import {ThemedStatusBar} from '@/common/screens/ThemedStatusBar';
import {CommonStyles} from '@/theme/commonStyles';
import {spacing} from '@/theme/spacing';
import {DisabledArea} from '@/ui/widgets/DisabledArea';

type FormPageProps = {
  children: ReactNode;
  /** True while the form is being saved. */
  isDisabled?: boolean;
};

/** A page with form fields below one another. The focused field stays visible above the keyboard. */
export const FormPage = ({children, isDisabled = false}: FormPageProps) => (
  <KeyboardAwareScroll style={CommonStyles.containerWhite} contentContainerStyle={styles.content}>
    <ThemedStatusBar />
    <DisabledArea isDisabled={isDisabled} style={styles.fields}>
      {children}
    </DisabledArea>
  </KeyboardAwareScroll>
);

const styles = StyleSheet.create({content: {padding: spacing.s24}, fields: {gap: spacing.s16}});

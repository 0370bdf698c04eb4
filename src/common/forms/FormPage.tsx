import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {KeyboardAwareScroll} from '@/common/screens/KeyboardAwareScroll';
import {LightStatusBar} from '@/common/screens/LightStatusBar';
import {CommonStyles} from '@/theme/commonStyles';
import {spacing} from '@/theme/spacing';
import {FrozenArea} from '@/ui/widgets/FrozenArea';

type FormPageProps = {
  children: ReactNode;
  /** True while the form is being saved. */
  isFrozen?: boolean;
};

/** A page with form fields below one another. The focused field stays visible above the keyboard. */
export const FormPage = ({children, isFrozen = false}: FormPageProps) => (
  <KeyboardAwareScroll style={CommonStyles.containerWhite} contentContainerStyle={styles.content}>
    <LightStatusBar />
    <FrozenArea isFrozen={isFrozen} style={styles.fields}>
      {children}
    </FrozenArea>
  </KeyboardAwareScroll>
);

const styles = StyleSheet.create({content: {padding: spacing.s24}, fields: {gap: spacing.s16}});

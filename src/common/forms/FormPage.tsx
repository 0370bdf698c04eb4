/** The fields of a form below one another, on white. */
import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {KeyboardAwareScroll} from '@/common/screens/KeyboardAwareScroll';
import {LightStatusBar} from '@/common/screens/LightStatusBar';
import {CommonStyles} from '@/theme/commonStyles';
import {spacing} from '@/theme/spacing';
import {FrozenArea} from '@/ui/widgets/FrozenArea';

type FormPageProps = {
  children: ReactNode;
  /** The service is being told what stands in the fields. */
  isFrozen?: boolean;
};

export const FormPage = ({children, isFrozen = false}: FormPageProps) => (
  <KeyboardAwareScroll style={CommonStyles.containerWhite} contentContainerStyle={styles.content}>
    <LightStatusBar />
    <FrozenArea isFrozen={isFrozen} style={styles.fields}>
      {children}
    </FrozenArea>
  </KeyboardAwareScroll>
);

const styles = StyleSheet.create({content: {padding: spacing.s24}, fields: {gap: spacing.s16}});

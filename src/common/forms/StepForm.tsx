/** The fields of one step, and the button that leads to the next. */
import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {KeyboardAwareScroll} from '@/common/screens/KeyboardAwareScroll';
import {LightStatusBar} from '@/common/screens/LightStatusBar';
import {CommonStyles} from '@/theme/commonStyles';
import {spacing} from '@/theme/spacing';
import {ActiveButton} from '@/ui/widgets/ActiveButton';

export type StepFormProps = {
  children: ReactNode;
  nextTitle: string;
  isNextActive?: boolean;
  onNext: () => void;
};

export const StepForm = ({children, nextTitle, isNextActive, onNext}: StepFormProps) => (
  <KeyboardAwareScroll style={CommonStyles.containerWhite} contentContainerStyle={styles.content}>
    <LightStatusBar />
    {children}
    <ActiveButton title={nextTitle} isActive={isNextActive} onPress={onNext} style={styles.next} />
  </KeyboardAwareScroll>
);

const styles = StyleSheet.create({
  content: {gap: spacing.s16, padding: spacing.s24},
  next: {marginTop: spacing.s16},
});

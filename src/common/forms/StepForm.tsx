import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {spacing} from '@/theme/spacing';
import {ActiveButton} from '@/ui/widgets/ActiveButton';
import {FormPage} from './FormPage';

export type StepFormProps = {
  children: ReactNode;
  nextTitle: string;
  isNextActive?: boolean;
  /** True while the entered values are being sent. The user cannot change them during that time. */
  isSaving?: boolean;
  onNext: () => void;
};

/** One step of a flow with several pages: form fields, and a button that continues with the next step. */
export const StepForm = ({children, nextTitle, isNextActive, isSaving = false, onNext}: StepFormProps) => (
  <FormPage isDisabled={isSaving}>
    {children}
    <ActiveButton
      title={nextTitle}
      isActive={isNextActive}
      loading={isSaving}
      onPress={onNext}
      style={styles.next}
    />
  </FormPage>
);

const styles = StyleSheet.create({next: {marginTop: spacing.s16}});

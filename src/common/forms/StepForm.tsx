/** The fields of one step, and the button that leads to the next. */
import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {spacing} from '@/theme/spacing';
import {ActiveButton} from '@/ui/widgets/ActiveButton';
import {FormPage} from './FormPage';

export type StepFormProps = {
  children: ReactNode;
  nextTitle: string;
  isNextActive?: boolean;
  /** The service is being told what stands in the fields. */
  isSaving?: boolean;
  onNext: () => void;
};

export const StepForm = ({children, nextTitle, isNextActive, isSaving = false, onNext}: StepFormProps) => (
  <FormPage isFrozen={isSaving}>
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

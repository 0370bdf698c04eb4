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
  onNext: () => void;
};

export const StepForm = ({children, nextTitle, isNextActive, onNext}: StepFormProps) => (
  <FormPage>
    {children}
    <ActiveButton title={nextTitle} isActive={isNextActive} onPress={onNext} style={styles.next} />
  </FormPage>
);

const styles = StyleSheet.create({next: {marginTop: spacing.s16}});

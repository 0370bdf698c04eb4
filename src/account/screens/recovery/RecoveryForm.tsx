/** A step of the recovery under its heading. */
import {StyleSheet} from 'react-native';
import {StepForm, type StepFormProps} from '@/account/screens/steps/StepForm';
import {setFontSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';

/**
 * `title` is taken out of the props and rendered here. The remaining props go to `StepForm`
 * unchanged, so they need no handling of their own. The `header` role lets screen readers announce
 * a heading.
 */
export const RecoveryForm = ({title, children, ...form}: StepFormProps & {title: string}) => (
  <StepForm {...form}>
    <SubText accessibilityRole="header" style={styles.title}>
      {title}
    </SubText>
    {children}
  </StepForm>
);

const styles = StyleSheet.create({
  title: {fontSize: setFontSize(24), fontWeight: '500', marginBottom: spacing.s8},
});

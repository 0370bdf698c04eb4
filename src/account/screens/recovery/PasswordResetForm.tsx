import {StyleSheet} from 'react-native';
import {StepForm, type StepFormProps} from '@/common/forms/StepForm';
import {setFontSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {PageHeading} from '@/ui/text/PageHeading';

/** The heading and the form of a page for resetting the password. */
export const PasswordResetForm = ({title, children, ...form}: StepFormProps & {title: string}) => (
  <StepForm {...form}>
    <PageHeading style={styles.title}>{title}</PageHeading>
    {children}
  </StepForm>
);

const styles = StyleSheet.create({
  title: {fontSize: setFontSize(24), marginBottom: spacing.s8},
});

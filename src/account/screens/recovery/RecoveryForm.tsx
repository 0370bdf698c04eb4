/** A step of the recovery: its heading, its fields, and the button that leads to the next one. */
import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {KeyboardAwareScroll} from '@/common/screens/KeyboardAwareScroll';
import {LightStatusBar} from '@/common/screens/LightStatusBar';
import {CommonStyles} from '@/theme/commonStyles';
import {setFontSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {ActiveButton} from '@/ui/widgets/ActiveButton';

type RecoveryFormProps = {title: string; children: ReactNode; nextTitle: string; onNext: () => void};

export const RecoveryForm = ({title, children, nextTitle, onNext}: RecoveryFormProps) => (
  <KeyboardAwareScroll style={CommonStyles.containerWhite} contentContainerStyle={styles.content}>
    <LightStatusBar />
    <SubText accessibilityRole="header" style={styles.title}>
      {title}
    </SubText>
    {children}
    <ActiveButton title={nextTitle} onPress={onNext} style={styles.next} />
  </KeyboardAwareScroll>
);

const styles = StyleSheet.create({
  content: {gap: spacing.s16, padding: spacing.s24},
  title: {fontSize: setFontSize(24), fontWeight: '500', marginBottom: spacing.s8},
  next: {marginTop: spacing.s16},
});

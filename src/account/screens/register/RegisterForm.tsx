/** A step of the registration: the bar with the way back, the fields, and the button that leads on. */
import {Header} from '@react-navigation/elements';
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {themedHeader} from '@/common/navigation/headerStyles';
import {KeyboardAwareScroll} from '@/common/screens/KeyboardAwareScroll';
import {LightStatusBar} from '@/common/screens/LightStatusBar';
import {useAppSelector} from '@/core/store/hooks';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {i18nt} from '@/foundation/i18n/i18n';
import {spoken} from '@/foundation/i18n/spoken';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {IconButton} from '@/ui/widgets/IconButton';
import {ActiveButton} from '@/ui/widgets/ActiveButton';

/**
 * `onBack` is required because the form does not navigate by itself: the page decides what going
 * back means. `isNextActive` may be left out, in which case `ActiveButton` receives undefined and
 * its own default applies.
 */
type RegisterFormProps = {
  children: ReactNode;
  onBack: () => void;
  nextTitle: string;
  isNextActive?: boolean;
  onNext: () => void;
};

/**
 * Renders the bar outside the scroll area, so it stays in place while the fields move. The button
 * for the next step is inside the scroll area, below the children, and moves with them.
 */
export function RegisterForm({children, onBack, nextTitle, isNextActive, onNext}: RegisterFormProps) {
  // The title depends on the stored account type, so pages do not pass one, and the steps of one
  // registration show the same title.
  const isBusiness = useAppSelector(state => checkAccountIsBusiness(state.registerInfo.accountType));
  return (
    <View style={CommonStyles.containerWhite}>
      <LightStatusBar />
      <Header
        title={i18nt(isBusiness ? 'registry_1' : 'registry_3')}
        headerTitleAlign="center"
        headerTitleStyle={themedHeader.headerTitleStyle}
        headerStyle={themedHeader.headerStyle}
        headerLeft={() => (
          <IconButton
            icon="back"
            label={spoken('back')}
            size={20}
            iconProps={{color: ColorPalette.white}}
            onPress={onBack}
            containerStyle={styles.back}
          />
        )}
        headerRight={() => <View />}
      />
      <KeyboardAwareScroll contentContainerStyle={styles.content}>
        {children}
        <ActiveButton title={nextTitle} isActive={isNextActive} onPress={onNext} style={styles.next} />
      </KeyboardAwareScroll>
    </View>
  );
}

/**
 * `gap` and the margin of `next` add up: the button is twice `spacing.s16` below the last field.
 */
const styles = StyleSheet.create({
  back: {marginLeft: spacing.s16},
  content: {gap: spacing.s16, padding: spacing.s24},
  next: {marginTop: spacing.s16},
});

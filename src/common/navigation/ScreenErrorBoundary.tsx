/*
 * Keeps an error in one screen from taking down the navigator around it. While the children render
 * normally, they are shown unchanged. After an error, `ErrorBoundary` calls the fallback with a
 * function that starts a new attempt, and `FailedScreen` connects this function and the way back
 * to its two controls.
 */
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {getAccessibilityLabel} from '@/foundation/i18n/accessibilityLabel';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {spacing, touchTarget} from '@/theme/spacing';
import {ErrorBoundary} from '@/ui/feedback/ErrorBoundary';
import {EmptyView} from '@/ui/lists/EmptyView';
import {useInsets} from '@/ui/useInsets';
import {IconButton} from '@/ui/widgets/IconButton';
import {useHeadingFocus} from './useHeadingFocus';

type ScreenErrorBoundaryProps = {navigation: {canGoBack(): boolean; goBack(): void}; children: ReactNode};

/** Wraps each screen. Shows a back button and a retry button if the screen throws an error while rendering. */
export function ScreenErrorBoundary({navigation, children}: ScreenErrorBoundaryProps) {
  // Called outside `ErrorBoundary`, so the hook keeps running while the error page replaces the
  // screen.
  useHeadingFocus();
  return (
    <ErrorBoundary
      fallback={tryAgain => (
        <FailedScreen onTryAgain={tryAgain} onBack={navigation.canGoBack() ? navigation.goBack : undefined} />
      )}
    >
      {children}
    </ErrorBoundary>
  );
}

/**
 * `onBack` is undefined if there is no screen to return to, and the back button is then left out.
 * The retry is offered in both cases.
 */
function FailedScreen({onTryAgain, onBack}: {onTryAgain: () => void; onBack?: () => void}) {
  const {top} = useInsets();
  return (
    <View style={[styles.screen, {paddingTop: top}]}>
      {onBack && (
        <IconButton
          icon="back"
          label={getAccessibilityLabel('back')}
          iconProps={{color: ColorPalette.backButtonColor}}
          containerStyle={styles.back}
          onPress={onBack}
        />
      )}
      <EmptyView text={i18nt('HRefreshListView_88_1_1')} onPress={onTryAgain} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: ColorPalette.windowBgColor},
  back: {width: touchTarget, height: touchTarget, marginLeft: spacing.s8},
});

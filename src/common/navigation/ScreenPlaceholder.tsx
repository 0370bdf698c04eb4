import {HeaderShownContext} from '@react-navigation/elements';
import {useContext, useEffect, useState} from 'react';
import {ActivityIndicator, StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {CommonStyles} from '@/theme/commonStyles';
import {ThemePalette} from '@/theme/palette';
import {EmptyView} from '@/ui/lists/EmptyView';
import {HeaderBar} from './HeaderBar';

/** Milliseconds. Most screens load faster, and a spinner that appears only briefly would be distracting. */
const SPINNER_DELAY = 300;

type ScreenPlaceholderProps = {hasBackButton: boolean; hasFailed: boolean; onRetry: () => void};

/**
 * Shown while the code of a screen is loading, or if it could not be loaded. If the navigator shows no header for the
 * screen, the placeholder contains one.
 */
export function ScreenPlaceholder({hasBackButton, hasFailed, onRetry}: ScreenPlaceholderProps) {
  const isHeaderShown = useContext(HeaderShownContext);
  const [isSlow, setSlow] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), SPINNER_DELAY);
    return () => clearTimeout(timer);
  }, []);

  return (
    <View style={CommonStyles.container}>
      {!isHeaderShown && <HeaderBar hasBackButton={hasBackButton} />}
      {hasFailed ? (
        <EmptyView text={i18nt('HRefreshListView_88_1_1')} onPress={onRetry} />
      ) : (
        <View style={styles.middle}>{isSlow && <ActivityIndicator color={ThemePalette.themeColor} />}</View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  middle: {flex: 1, alignItems: 'center', justifyContent: 'center'},
});

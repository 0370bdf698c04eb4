/** Stands in the place of a screen whose code is still on its way, with its header where the screen draws its own. */
import {HeaderShownContext} from '@react-navigation/elements';
import {useContext, useEffect, useState} from 'react';
import {ActivityIndicator, StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {CommonStyles} from '@/theme/commonStyles';
import {ThemePalette} from '@/theme/palette';
import {EmptyView} from '@/ui/lists/EmptyView';
import {HeaderBar} from './HeaderBar';

/** Most code is there sooner, and a spinner that only flashes up disturbs. */
const QUIET_TIME = 300;

type ScreenOnItsWayProps = {hasWayBack: boolean; hasFailed: boolean; onTryAgain: () => void};

export function ScreenOnItsWay({hasWayBack, hasFailed, onTryAgain}: ScreenOnItsWayProps) {
  const isHeaderShown = useContext(HeaderShownContext);
  const [isLate, setLate] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setLate(true), QUIET_TIME);
    return () => clearTimeout(timer);
  }, []);

  return (
    <View style={CommonStyles.container}>
      {!isHeaderShown && <HeaderBar hasBackButton={hasWayBack} />}
      {hasFailed ? (
        <EmptyView text={i18nt('HRefreshListView_88_1_1')} onPress={onTryAgain} />
      ) : (
        <View style={styles.middle}>{isLate && <ActivityIndicator color={ThemePalette.themeColor} />}</View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  middle: {flex: 1, alignItems: 'center', justifyContent: 'center'},
});

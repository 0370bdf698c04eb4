import {useIsFocused} from '@react-navigation/native';
import {StatusBar, StyleSheet, View} from 'react-native';
import {normalizePlantName} from '@/domain/plants/plantNames';
import {getAccessibilityLabel} from '@/foundation/i18n/accessibilityLabel';
import {i18nt} from '@/foundation/i18n/i18n';
import {useAppSelector} from '@/store/hooks';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {touchTarget} from '@/theme/spacing';
import type {IconName} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {IconButton} from '@/ui/widgets/IconButton';
import {usePlantPage} from './plantPageContext';
import {useLastUpdateText} from './useLastUpdateText';

export const HEADER_HEIGHT = scaleSize(48);

/**
 * The header of the tabs, with the name of the open plant, a back button and a button that opens the menu with the
 * actions for the plant. With `isTransparent`, the content behind the header is visible, and the time of the latest
 * data is not shown.
 */
export function PlantHeader({isTransparent = false}: {isTransparent?: boolean}) {
  const {top} = useInsets();
  // The other tabs remain mounted, each with its own header. Only the visible header may set the status bar.
  const isFocused = useIsFocused();
  const {goBack, showOperations} = usePlantPage();
  const name = useAppSelector(state => state.plantDetail.name);
  const lastUpdate = useLastUpdateText();
  const color = isTransparent ? ColorPalette.f101010 : ColorPalette.white;

  const button = (icon: IconName, label: string, size: number, onPress: () => void) => (
    <IconButton
      icon={icon}
      label={label}
      iconProps={{color, size: scaleSize(size)}}
      containerStyle={styles.button}
      onPress={onPress}
    />
  );
  return (
    <View
      style={[styles.header, {height: HEADER_HEIGHT + top, paddingTop: top}, !isTransparent && styles.filled]}
    >
      {isFocused && (
        <StatusBar
          translucent
          backgroundColor="transparent"
          barStyle={isTransparent ? 'dark-content' : 'light-content'}
        />
      )}
      {button('back', getAccessibilityLabel('back'), 20, goBack)}
      <View style={styles.texts}>
        <SubText t16 bold accessibilityRole="header" color={color} numberOfLines={1}>
          {normalizePlantName(name)}
        </SubText>
        {!isTransparent && (
          <SubText t10 color={color} numberOfLines={1}>
            {lastUpdate}
          </SubText>
        )}
      </View>
      {button('more', i18nt('plant_detail108'), 24, showOperations)}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {flexDirection: 'row', alignItems: 'center'},
  filled: {backgroundColor: ThemePalette.themeColor},
  button: {width: touchTarget, height: touchTarget},
  texts: {flex: 1, alignItems: 'center'},
});

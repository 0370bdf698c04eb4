/*
 * Shows the temperature units as a list with one choice and saves a choice as soon as it is
 * tapped, without a separate save button. The saved unit comes from the store; a tapped one is
 * kept in local state and takes precedence until the save has finished. Success closes the page,
 * and failure drops the local choice, so the stored unit is shown again.
 */
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {closePage} from '@/common/navigation/closePage';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {getListRefreshProps} from '@/common/screens/getListRefreshProps';
import {ThemedStatusBar} from '@/common/screens/ThemedStatusBar';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {i18nt} from '@/foundation/i18n/i18n';
import {getTempUnitList, TempUnit, type TempUnitItem} from '@/foundation/units/temperature';
import {REQUEST_UPDATE_USER_PREFERENCE, REQUEST_USER_PREFERENCES_INFO} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import {useQuery} from '@/store/useQuery';
import {useSave} from '@/store/useSave';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon, type IconName} from '@/ui/icons/Icon';
import {ChoiceList} from '@/ui/lists/ChoiceList';
import {SubText} from '@/ui/text/SubText';
import {DisabledArea} from '@/ui/widgets/DisabledArea';

/**
 * The options, their icons and the index lookups all rely on the order of this one array. It holds
 * no translated names; `getUnitName` looks these up during rendering.
 */
const units = getTempUnitList();

/** Lets the user select the unit of all temperatures in the application. */
export function PreferencesPage({navigation, route}: ScreenProps) {
  const userId = useAppSelector(state => state.mine.userInfo.id);
  const {preferenceInfo, tempUnit} = useAppSelector(state => state.mine);
  // Once the store holds an ID, no payload is passed, and the list is shown without depending on
  // the data of this query.
  const preferencesQuery = useQuery(
    REQUEST_USER_PREFERENCES_INFO,
    preferenceInfo.id ? undefined : withoutErrorMessages,
  );
  // If the user has never changed a preference, the loaded preferences have no ID.
  const isLoaded = Boolean(preferenceInfo.id || preferencesQuery.data);
  const {save, isSaving} = useSave(REQUEST_UPDATE_USER_PREFERENCE);
  /** The unit that the user has selected. Reset if it cannot be saved. */
  const [selected, setSelected] = useState<TempUnitItem>();
  // If Celsius is stored and the user taps Fahrenheit, Fahrenheit is highlighted at once. If the
  // save fails, `selected` becomes undefined and the highlight returns to Celsius.
  const shownUnit = selected ?? tempUnit;

  // The list reports indexes into `units`. An empty selection is treated as index 0, the first
  // unit.
  const saveUnit = ([index = 0]: number[]) => {
    const unit = units[index];
    setSelected(unit);
    save({id: preferenceInfo.id, userId: userId ?? '', tempUnit: unit?.key, isShowLoading: true}, ok =>
      ok ? closePage(navigation, route) : setSelected(undefined),
    );
  };

  // Until the preferences are loaded, the list has no options, so no unit can be saved too early.
  // If the shown unit is not found, `findIndex` returns -1, which `Math.max` turns into 0, so the
  // first unit is highlighted.
  return (
    <DisabledArea isDisabled={isSaving} style={CommonStyles.container}>
      <ThemedStatusBar />
      <SubText t13 color={ColorPalette.textContentColor} accessibilityRole="header" style={styles.label}>
        {i18nt('me10')}
      </SubText>
      <ChoiceList
        {...getListRefreshProps(preferencesQuery)}
        options={isLoaded ? units : []}
        selectedOptions={[
          Math.max(
            0,
            units.findIndex(({key}) => key === shownUnit.key),
          ),
        ]}
        onSelection={saveUnit}
        optionsHeader={units.map(({icon}) => (
          <Icon
            key={icon}
            name={icon as IconName}
            size={scaleSize(22)}
            color={ColorPalette.f515561}
            style={styles.icon}
          />
        ))}
        onEntityToShow={getUnitName}
        optionStyle={styles.row}
        highlightStyle={styles.selectedRow}
      />
    </DisabledArea>
  );
}

/**
 * Any key other than that of Fahrenheit gets the name for centigrade, so a third unit would need
 * its own case here.
 */
const getUnitName = ({key}: TempUnitItem) =>
  i18nt(key === TempUnit.F.key ? 'temperature_fahrenheit' : 'temperature_centigrade');

const styles = StyleSheet.create({
  label: {padding: spacing.s16, paddingBottom: spacing.s8},
  icon: {marginRight: spacing.s8},
  row: {backgroundColor: ColorPalette.white},
  selectedRow: {backgroundColor: ThemePalette.themeColor10},
});

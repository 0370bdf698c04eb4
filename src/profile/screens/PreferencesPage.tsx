/** Chooses the unit in which the whole application shows temperatures. */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {closePage} from '@/common/navigation/closePage';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {LightStatusBar} from '@/common/screens/LightStatusBar';
import {offerState} from '@/common/screens/offerState';
import {silently} from '@/foundation/http/silently';
import {i18nt} from '@/foundation/i18n/i18n';
import {getTempUnitList, TempUnit, type TempUnitItem} from '@/foundation/units/temperature';
import {REQUEST_UPDATE_USER_PREFERENCE, REQUEST_USER_PREFERENCES_INFO} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import {useAnswer} from '@/store/useAnswer';
import {useSave} from '@/store/useSave';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon, type IconName} from '@/ui/icons/Icon';
import {ChoiceList} from '@/ui/lists/ChoiceList';
import {SubText} from '@/ui/text/SubText';

const units = getTempUnitList();

export function PreferencesPage({navigation, route}: ScreenProps) {
  const userId = useAppSelector(state => state.mine.userInfo.id);
  const {preferenceInfo, tempUnit} = useAppSelector(state => state.mine);
  const missing = useAnswer(REQUEST_USER_PREFERENCES_INFO, preferenceInfo.id ? undefined : silently);
  // The service keeps a record only of who has changed something.
  const isKnown = Boolean(preferenceInfo.id || missing.data);
  const {save, isSaving} = useSave(REQUEST_UPDATE_USER_PREFERENCE);
  const [failures, setFailures] = useState(0);

  const change = ([index = 0]: number[]) =>
    save(
      {id: preferenceInfo.id, userId: userId ?? '', tempUnit: units[index]?.key, isShowLoading: true},
      ok => (ok ? closePage(navigation, route) : setFailures(failures + 1)),
    );

  return (
    <View style={CommonStyles.container}>
      <LightStatusBar />
      <SubText t13 color={ColorPalette.textContentColor} accessibilityRole="header" style={styles.label}>
        {i18nt('me10')}
      </SubText>
      <ChoiceList
        // The list keeps its own choice. After a failure a new one starts with the unit that still holds.
        key={failures}
        {...offerState(missing)}
        options={isKnown ? units : []}
        selectedOptions={[
          Math.max(
            0,
            units.findIndex(({key}) => key === tempUnit.key),
          ),
        ]}
        disabled={isSaving}
        onSelection={change}
        optionsHeader={units.map(({icon}) => (
          <Icon
            key={icon}
            name={icon as IconName}
            size={scaleSize(22)}
            color={ColorPalette.f515561}
            style={styles.icon}
          />
        ))}
        onEntityToShow={nameOf}
        optionStyle={styles.row}
        highlightStyle={styles.chosenRow}
      />
    </View>
  );
}

const nameOf = ({key}: TempUnitItem) =>
  i18nt(key === TempUnit.F.key ? 'temperature_fahrenheit' : 'temperature_centigrade');

const styles = StyleSheet.create({
  label: {padding: spacing.s16, paddingBottom: spacing.s8},
  icon: {marginRight: spacing.s8},
  row: {backgroundColor: ColorPalette.white},
  chosenRow: {backgroundColor: ThemePalette.themeColor10},
});

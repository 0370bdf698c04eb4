/** Chooses the unit in which the whole application shows temperatures. */
import {useState} from 'react';
import {StyleSheet} from 'react-native';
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
import {FrozenArea} from '@/ui/widgets/FrozenArea';

const units = getTempUnitList();

export function PreferencesPage({navigation, route}: ScreenProps) {
  const userId = useAppSelector(state => state.mine.userInfo.id);
  const {preferenceInfo, tempUnit} = useAppSelector(state => state.mine);
  const missing = useAnswer(REQUEST_USER_PREFERENCES_INFO, preferenceInfo.id ? undefined : silently);
  // The service keeps a record only of who has changed something.
  const isKnown = Boolean(preferenceInfo.id || missing.data);
  const {save, isSaving} = useSave(REQUEST_UPDATE_USER_PREFERENCE);
  /** Until it is refused. */
  const [chosen, setChosen] = useState<TempUnitItem>();
  const shownUnit = chosen ?? tempUnit;

  const change = ([index = 0]: number[]) => {
    const unit = units[index];
    setChosen(unit);
    save({id: preferenceInfo.id, userId: userId ?? '', tempUnit: unit?.key, isShowLoading: true}, ok =>
      ok ? closePage(navigation, route) : setChosen(undefined),
    );
  };

  return (
    <FrozenArea isFrozen={isSaving} style={CommonStyles.container}>
      <LightStatusBar />
      <SubText t13 color={ColorPalette.textContentColor} accessibilityRole="header" style={styles.label}>
        {i18nt('me10')}
      </SubText>
      <ChoiceList
        {...offerState(missing)}
        options={isKnown ? units : []}
        selectedOptions={[
          Math.max(
            0,
            units.findIndex(({key}) => key === shownUnit.key),
          ),
        ]}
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
    </FrozenArea>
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

/*
 * Edits a draft of the selected column keys and writes it to the store only on confirmation.
 * Single presses go through `toggle`, which refuses a change that breaks the limits and shows a
 * short message instead. A preset replaces the whole draft at once. Saving dispatches the columns
 * with their new flags and then closes the panel through `onCancel`, the same callback that the
 * cancel button uses.
 */
import {useEffect, useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {savePlantParameters} from '@/domain/plants/plantListActions';
import {Constant} from '@/foundation/config/constant';
import {i18nt, interpolate} from '@/foundation/i18n/i18n';
import {CheckboxCard} from '@/home/screens/filter/CheckboxCard';
import {MultipleCheckboxCard} from '@/home/screens/filter/MultipleCheckboxCard';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {ButtonBar} from '@/ui/dialogs/ButtonBar';
import {useScreenReaderAnnouncement} from '@/ui/feedback/useScreenReaderAnnouncement';
import {SubText} from '@/ui/text/SubText';
import {ElevatedCard} from '@/ui/widgets/ElevatedCard';
import {findColumnPreset, getColumnPresets} from './columnPresets';

const {LIST_PARAMETER_NUM_MIN: MIN_COLUMNS, LIST_PARAMETER_NUM_MAX: MAX_COLUMNS} = Constant.PLANT;
/** Milliseconds. */
const MESSAGE_TIME = 1200;

/** Lets the user select the columns of the plant list, one by one or as a preset. */
export function ListParameterPicker({onCancel}: {onCancel: () => void}) {
  const dispatch = useAppDispatch();
  const columns = useAppSelector(state => state.monitorList.plantParamList);
  const shownColumns = useAppSelector(state => state.monitorList.plantShownParamList);
  // The shown columns are read only for the first render. Later changes in the store don't
  // overwrite what the user has selected here.
  const [selectedKeys, setSelectedKeys] = useState(() => shownColumns.map(({key}) => key));
  const [message, setMessage] = useState('');
  useScreenReaderAnnouncement(message);

  // The cleanup stops the old timer when another message replaces the current one or the panel
  // closes, so a new message gets its full time. Repeating the same text changes no state and
  // doesn't extend the time.
  useEffect(() => {
    if (!message) return;
    const timer = setTimeout(() => setMessage(''), MESSAGE_TIME);
    return () => clearTimeout(timer);
  }, [message]);

  // Builds the new selection first and checks its size afterwards, so a refused press leaves
  // `selectedKeys` as it was. If the maximum were 3, a fourth key would give a length of 4 and
  // only the message would appear.
  const toggle = (key: string) => {
    const changed = selectedKeys.includes(key)
      ? selectedKeys.filter(other => other !== key)
      : [...selectedKeys, key];
    if (changed.length > MAX_COLUMNS)
      setMessage(interpolate(i18nt('ListParameterPickerPage_326_1_1'), MAX_COLUMNS));
    else if (changed.length < MIN_COLUMNS)
      setMessage(interpolate(i18nt('ListParameterPickerPage_326_1_2'), MIN_COLUMNS));
    else setSelectedKeys(changed);
  };
  // Follows the order of `columns`, not the order of the presses. `isSelected` comes after the
  // spread, so the draft wins over a flag from the store. The unselected columns are included when
  // this array is saved.
  const columnOptions = columns.map(column => ({...column, isSelected: selectedKeys.includes(column.key)}));
  const save = () => {
    dispatch(savePlantParameters(columnOptions));
    onCancel();
  };

  return (
    // Handle taps beside the controls here. Otherwise they would close the panel.
    <View style={styles.panel} onStartShouldSetResponder={() => true}>
      <ScrollView>
        <CheckboxCard
          title={i18nt('android_2_70')}
          options={getColumnPresets()}
          selectedKey={findColumnPreset(selectedKeys)}
          onOptionPress={preset => setSelectedKeys(preset.columns)}
        />
        <MultipleCheckboxCard
          title={i18nt('reducer_monitorList_360_1_3')}
          subTitle={interpolate(i18nt('all421'), MIN_COLUMNS, MAX_COLUMNS)}
          options={columnOptions}
          onOptionPress={({key}) => toggle(key)}
        />
      </ScrollView>
      <ButtonBar
        isDebounced
        negative={{text: i18nt('all13'), onPress: onCancel}}
        positive={{text: i18nt('modal_chartParam_menu_58_1_4'), onPress: save}}
      />
      {message !== '' && (
        <View style={styles.message}>
          <ElevatedCard elevation={6} shadowOpacity={0.2} customStyle={styles.card}>
            <SubText t14 role="alert">
              {message}
            </SubText>
          </ElevatedCard>
        </View>
      )}
    </View>
  );
}

/**
 * The message lies over the whole panel, but with `pointerEvents: 'none'` the controls beneath it
 * still react to taps.
 */
const styles = StyleSheet.create({
  panel: {flex: 3, backgroundColor: ColorPalette.white},
  message: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  card: {marginHorizontal: spacing.s24, paddingVertical: spacing.s16, paddingHorizontal: spacing.s24},
});

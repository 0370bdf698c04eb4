/*
 * Keeps a draft of the parameter list while the sheet is open, and hands it to the caller only on
 * confirmation. Pressing a row flips its entry in the draft. Confirming either passes on copies of
 * all entries or, if too many are selected, shows a toast over the sheet and calls nothing. The
 * cancel button, the backdrop and the back key share one path, which resets the draft before
 * telling the caller.
 */
import {useRef} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import type {ChartParameter} from '@/charts/data/chartData';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {interpolate} from '@/foundation/i18n/interpolate';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {ModalFrame} from '@/ui/dialogs/ModalFrame';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {useSyncedState} from '@/ui/useSyncedState';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {ModalToast, type ToastHandle} from './ModalToast';

type ChartParameterPickerProps = {
  parameterList: ChartParameter[] | null | undefined;
  onConfirmPress: (parameterList: ChartParameter[]) => void;
  onCancelPress: () => void;
  /**
   * The highest number of selected parameters that can be confirmed. Zero or a negative number
   * means no limit.
   */
  maxSelected?: number;
};

/**
 * One constant array, so that a missing list is the same object in each render. An inline `[]`
 * would give `useSyncedState` a new value every time.
 */
const noParameters: ChartParameter[] = [];

/**
 * A sheet in which members of an organisation select the parameters of a chart. It does not close itself: the caller
 * has to do that in both callbacks.
 */
export function ChartParameterPicker({
  parameterList,
  onConfirmPress,
  onCancelPress,
  maxSelected = Constant.CHRAT.PARAMETER_NUM_MAX,
}: ChartParameterPickerProps) {
  const initial = parameterList ?? noParameters;
  const [parameters, setParameters] = useSyncedState(initial);
  const toast = useRef<ToastHandle>(null);
  const {bottom} = useInsets();

  // Replaces the changed entry by a copy, because the objects in the draft can still be those of
  // the caller. Entries are found by key, so two with the same key would change together.
  const toggle = (key: string) =>
    setParameters(parameters.map(one => (one.key === key ? {...one, isSelected: !one.isSelected} : one)));
  const cancel = () => {
    // The sheet may stay mounted after the callback. Without this reset, the discarded choices
    // could still be there when it is shown again.
    setParameters(initial);
    onCancelPress();
  };
  // The limit is checked here and not in `toggle`, so the user can exceed it for a while: with a
  // limit of 2, a third parameter can be selected before another one is cleared. The caller gets
  // the unselected entries too, in their original order. They are copied, since code such as
  // `getParameterList` writes colours into the objects it receives.
  const confirm = () => {
    const hasTooManySelected =
      maxSelected > 0 && parameters.filter(({isSelected}) => isSelected).length > maxSelected;
    if (hasTooManySelected) toast.current?.show(interpolate(i18nt('modal_toast_68_1_1'), maxSelected));
    else onConfirmPress(parameters.map(one => ({...one})));
  };

  const title = i18nt('ChartView_321_1_0');
  return (
    <ModalFrame placement="bottom" label={title} onPressBackdrop={cancel} onBackKey={cancel}>
      <View style={[styles.sheet, {marginBottom: bottom + spacing.s16}]}>
        <SubText t16 bold style={styles.title}>
          {title}
        </SubText>
        <HorizontalSeparator />
        <ScrollView bounces={false} style={styles.list}>
          {parameters.map(({key, title: name, isSelected}) => (
            <ParameterRow key={key} name={name} isSelected={isSelected} onPress={() => toggle(key)} />
          ))}
        </ScrollView>
        <HorizontalSeparator />
        <View style={styles.buttons}>
          <SubTouchableOpacity style={[styles.button, styles.cancel]} onPress={cancel}>
            <SubText t15 theme numberOfLines={1}>
              {i18nt('all13')}
            </SubText>
          </SubTouchableOpacity>
          <SubTouchableOpacity style={[styles.button, styles.confirm]} onPress={confirm}>
            <SubText t15 color={ColorPalette.white} numberOfLines={1}>
              {i18nt('modal_chartParam_menu_58_1_4')}
            </SubText>
          </SubTouchableOpacity>
        </View>
      </View>
      <ModalToast onRef={handle => (toast.current = handle)} />
    </ModalFrame>
  );
}

type ParameterRowProps = {name: string; isSelected: boolean; onPress: () => void};

/**
 * Has no state of its own: the icon and `aria-checked` both follow `isSelected` from the draft.
 */
const ParameterRow = ({name, isSelected, onPress}: ParameterRowProps) => (
  <SubTouchableOpacity
    acceptsRapidPresses
    accessibilityRole="checkbox"
    aria-checked={isSelected}
    style={styles.row}
    onPress={onPress}
  >
    <SubText t14 numberOfLines={2} style={styles.name}>
      {name}
    </SubText>
    <Icon
      name={isSelected ? 'frame-agree' : 'frame-disagree'}
      size={scaleSize(20)}
      color={isSelected ? ThemePalette.themeColor : ColorPalette.textLightGray}
    />
  </SubTouchableOpacity>
);

/**
 * A long list shrinks and scrolls within the 70% of `sheet`, so the title and the buttons stay
 * visible. With `flexGrow: 0`, a short list doesn't stretch the sheet.
 */
const styles = StyleSheet.create({
  sheet: {
    maxHeight: '70%',
    marginHorizontal: spacing.s16,
    borderRadius: radius.card,
    backgroundColor: ColorPalette.white,
  },
  title: {paddingVertical: spacing.s16, textAlign: 'center'},
  list: {flexShrink: 1, flexGrow: 0},
  row: {height: scaleSize(48), flexDirection: 'row', alignItems: 'center', paddingHorizontal: spacing.s16},
  name: {flex: 1, marginRight: spacing.s8},
  buttons: {flexDirection: 'row', columnGap: spacing.s12, padding: spacing.s16},
  button: {
    flex: 1,
    height: scaleSize(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(22),
    borderWidth: 1,
    borderColor: ThemePalette.themeColor,
  },
  cancel: {backgroundColor: ColorPalette.white},
  confirm: {backgroundColor: ThemePalette.themeColor},
});

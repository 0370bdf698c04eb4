/*
 * Lets the user pick one value from each of several lists. The chosen values live in the state of
 * the sheet, and the columns with their selected indexes are derived from them at each render. A
 * turned wheel reports its new index, the values are rebuilt from it, and the next render passes
 * the matching indexes back to the wheels. The caller hears nothing until the confirm button is
 * pressed; cancel and a tap on the backdrop just close the overlay.
 */
import {useState} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {ModalFrame} from './ModalFrame';
import {closeDialog, showOverlay} from './overlay';
import {SheetHeader} from './SheetHeader';
import {useInsets} from '@/ui/useInsets';
import {WheelGroup} from './WheelGroup';

type Value = string | number;

export type WheelPickerSheetProps = {
  /** The options of each wheel. */
  datas: readonly (readonly Value[])[];
  /** The initial value of each wheel. The default is the first option. */
  selectedValues?: readonly Value[];
  dataTitles?: readonly string[];
  /** The names of wheels for screen readers, by index, if several wheels have the same title. */
  accessibilityLabels?: Readonly<Record<number, string>>;
  pickerTitle?: string;
  confirmText: string;
  cancelText: string;
  onConfirm?: (values: Value[]) => void;
  pickerStyle?: StyleProp<ViewStyle>;
};

/** A sheet with several wheels, such as for the degrees, minutes and seconds of a coordinate. */
export function WheelPickerSheet({
  datas,
  selectedValues = [],
  dataTitles = [],
  accessibilityLabels = {},
  pickerTitle,
  confirmText,
  cancelText,
  onConfirm,
  pickerStyle,
}: WheelPickerSheetProps) {
  // Only the first render reads `selectedValues`; a later change of the prop does not move the
  // wheels.
  const [values, setValues] = useState<readonly Value[]>(selectedValues);
  const {bottom} = useInsets();

  // Values are compared as text, so 7 finds '7', but not '07'. A value without a match gives -1,
  // which becomes 0, the first option. The options of one wheel must differ as text, because the
  // first match wins.
  const columns = datas.map((items, wheel) => ({
    label: accessibilityLabels[wheel] || dataTitles[wheel] || (pickerTitle ?? ''),
    items,
    index: Math.max(
      0,
      items.findIndex(item => String(item) === String(values[wheel])),
    ),
  }));

  // Stores a value for every wheel, so positions that `values` lacked are filled with what the
  // wheels show. If the indexes are 2, 0 and 4, `turn(1, 3)` takes the items at 2, 3 and 4. An
  // empty wheel gives ''.
  const turn = (turned: number, index: number) =>
    setValues(columns.map((column, wheel) => column.items[wheel === turned ? index : column.index] ?? ''));

  // The handler gets a copy, so it can change the array without altering the state.
  const confirm = () => {
    onConfirm?.([...values]);
    closeDialog();
  };

  return (
    <ModalFrame placement="bottom" onPressBackdrop={closeDialog} label={pickerTitle}>
      <View style={[styles.sheet, {paddingBottom: Math.max(spacing.s24, bottom)}]}>
        <SheetHeader
          isDebounced
          title={pickerTitle}
          cancelText={cancelText}
          confirmText={confirmText}
          onCancel={closeDialog}
          onConfirm={confirm}
        />
        <HorizontalSeparator />
        <View style={styles.titles}>
          {datas.map((_, wheel) => (
            <SubText key={wheel} t12 color={ColorPalette.f9B9999} style={styles.title}>
              {dataTitles[wheel]}
            </SubText>
          ))}
        </View>
        <WheelGroup columns={columns} onChange={turn} style={pickerStyle} />
      </View>
    </ModalFrame>
  );
}

/**
 * Undefined for `selectedValues` or `dataTitles` selects the defaults of the component.
 */
export const showPickerDialog = (
  datas: WheelPickerSheetProps['datas'],
  selectedValues: WheelPickerSheetProps['selectedValues'],
  dataTitles: WheelPickerSheetProps['dataTitles'],
  pickerTitle: string,
  confirmText: string,
  cancelText: string,
  onConfirm: WheelPickerSheetProps['onConfirm'],
  pickerStyle?: WheelPickerSheetProps['pickerStyle'],
  accessibilityLabels?: WheelPickerSheetProps['accessibilityLabels'],
) =>
  showOverlay(
    <WheelPickerSheet
      {...{datas, selectedValues, dataTitles, accessibilityLabels, pickerTitle}}
      {...{confirmText, cancelText, onConfirm, pickerStyle}}
    />,
  );

/**
 * The titles have the same side padding as `WheelGroup` and share the width equally like the
 * wheels, so each stands above its wheel.
 */
const styles = StyleSheet.create({
  sheet: {
    backgroundColor: ColorPalette.white,
    borderTopLeftRadius: scaleSize(16),
    borderTopRightRadius: scaleSize(16),
  },
  titles: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    minHeight: scaleSize(32),
    paddingTop: spacing.s8,
    paddingHorizontal: spacing.s16,
  },
  title: {flex: 1, textAlign: 'center'},
});

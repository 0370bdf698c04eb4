import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import type {MessageKey} from '@/catalogue';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {createDateColumns, type DateMode, updateDate} from './dateColumns';
import {ModalFrame} from './ModalFrame';
import {closeDialog, showOverlay} from './overlay';
import {SheetHeader} from './SheetHeader';
import {useInsets} from '@/ui/useInsets';
import {useDialogVisibility} from './useDialogVisibility';
import {WheelGroup} from './WheelGroup';

export type DateTimePickerProps = {
  /** The initially selected date. The default is today. */
  date?: Date;
  type?: DateMode;
  visible?: boolean;
  /** The title of the sheet, such as the name of a form field. The default says what to pick, such as "Month". */
  title?: string;
  cancelText?: string;
  confirmText?: string;
  onConfirm?: (date: Date) => void;
  onCancel?: () => void;
  onDateChange?: (date: Date) => void;
};

const titles = {
  year: 'index_26_1_3',
  month: 'index_26_1_2',
  date: 'index_26_1_0',
} as const satisfies Record<string, MessageKey>;

/** A sheet with wheels for a day, a month or a year, in the time zone of the phone. */
export function DateTimePicker({
  visible,
  type = 'date',
  title = i18nt(titles[type]),
  ...picker
}: DateTimePickerProps) {
  const [isShown, hide] = useDialogVisibility(visible);
  return (
    <ModalFrame visible={isShown} placement="bottom" label={title}>
      <DateWheels {...picker} type={type} title={title} onClose={hide} />
    </ModalFrame>
  );
}

/** The content of the picker. It is mounted each time the picker opens, so it always starts with `date`. */
function DateWheels({
  date,
  type,
  title,
  cancelText,
  confirmText,
  onConfirm,
  onCancel,
  onDateChange,
  onClose,
}: Omit<DateTimePickerProps, 'visible' | 'type'> & {type: DateMode; onClose: () => void}) {
  const [picked, setPicked] = useState(() => date ?? new Date());
  const {bottom} = useInsets();
  const columns = createDateColumns(picked, type);

  const turn = (wheel: number, index: number) => {
    const column = columns[wheel];
    if (!column) return;
    const next = updateDate(picked, column, index);
    setPicked(next);
    onDateChange?.(next);
  };

  return (
    <View style={[styles.sheet, {paddingBottom: Math.max(spacing.s16, bottom)}]}>
      <SheetHeader
        isLarge
        title={title}
        cancelText={cancelText ?? i18nt('plant_tag_edit_tips_5')}
        confirmText={confirmText ?? i18nt('plant_tag_edit_tips_4')}
        onCancel={() => {
          onClose();
          onCancel?.();
        }}
        onConfirm={() => {
          onClose();
          onConfirm?.(picked);
        }}
      />
      <HorizontalSeparator />
      <WheelGroup
        columns={columns.map(column => ({...column, label: i18nt(titles[column.field])}))}
        onChange={turn}
        style={styles.wheels}
      />
    </View>
  );
}

/** Both handlers run once the picker has closed, so they may open another dialog. */
export function showDatetimePickerDialog(
  date: Date | undefined,
  type: DateMode,
  onConfirm?: (date: Date) => void,
  onCancel?: () => void,
  title?: string,
) {
  const confirm = (picked: Date) => {
    closeDialog();
    onConfirm?.(picked);
  };
  const cancel = () => {
    closeDialog();
    onCancel?.();
  };
  showOverlay(
    <DateTimePicker visible date={date} type={type} title={title} onConfirm={confirm} onCancel={cancel} />,
  );
}

const styles = StyleSheet.create({
  sheet: {
    backgroundColor: ColorPalette.white,
    borderTopLeftRadius: scaleSize(16),
    borderTopRightRadius: scaleSize(16),
  },
  wheels: {marginTop: spacing.s8},
});

/** Picks a day, a month or a year, in the time zone of the phone. */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import type {MessageKey} from '@/catalogue';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {dateColumns, turnDate, type DateMode} from './dateColumns';
import {ModalFrame} from './ModalFrame';
import {closeDialog, showOverlay} from './overlay';
import {SheetHeader} from './SheetHeader';
import {useInsets} from '@/ui/useInsets';
import {useShown} from './useShown';
import {Wheels} from './Wheels';

export type DateTimePickerProps = {
  /** Where the wheels start; today without it. */
  date?: Date;
  type?: DateMode;
  visible?: boolean;
  /** The name of the field that it fills. Without it the picker says what is picked. */
  title?: string;
  cancelText?: string;
  confirmText?: string;
  onConfirm?: (date: Date) => void;
  onCancel?: () => void;
  onDateChange?: (date: Date) => void;
};

const names = {
  year: 'index_26_1_3',
  month: 'index_26_1_2',
  date: 'index_26_1_0',
} as const satisfies Record<string, MessageKey>;

export function DateTimePicker({
  visible,
  type = 'date',
  title = i18nt(names[type]),
  ...picker
}: DateTimePickerProps) {
  const [isShown, hide] = useShown(visible);
  return (
    <ModalFrame visible={isShown} place="bottom" label={title}>
      <DateWheels {...picker} type={type} title={title} onLeave={hide} />
    </ModalFrame>
  );
}

/** Starts anew at `date` each time the picker opens. */
function DateWheels({
  date,
  type,
  title,
  cancelText,
  confirmText,
  onConfirm,
  onCancel,
  onDateChange,
  onLeave,
}: Omit<DateTimePickerProps, 'visible' | 'type'> & {type: DateMode; onLeave: () => void}) {
  const [picked, setPicked] = useState(() => date ?? new Date());
  const {bottom} = useInsets();
  const columns = dateColumns(picked, type);

  const turn = (wheel: number, index: number) => {
    const column = columns[wheel];
    if (!column) return;
    const next = turnDate(picked, column, index);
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
          onLeave();
          onCancel?.();
        }}
        onConfirm={() => {
          onLeave();
          onConfirm?.(picked);
        }}
      />
      <HorizontalSeparator />
      <Wheels
        columns={columns.map(column => ({...column, label: i18nt(names[column.field])}))}
        onChange={turn}
        style={styles.wheels}
      />
    </View>
  );
}

/** Both handlers run once the picker has gone, so they may open another dialog. */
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

/*
 * Keeps the typed name in local state and hands it over only on confirmation. Each change passes a
 * length rule before it reaches the field, so the field and the counter show the accepted text.
 * The parent opens and closes the dialog by mounting and unmounting it.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {LabelFont} from '@/theme/labelFont';
import {ColorPalette} from '@/theme/palette';
import {spacing, touchTarget} from '@/theme/spacing';
import {DialogCard, dialogTextStyles} from '@/ui/dialogs/DialogCard';
import {DialogTitle} from '@/ui/dialogs/DialogTitle';
import {ModalFrame} from '@/ui/dialogs/ModalFrame';
import {SubText} from '@/ui/text/SubText';
import {FormField} from '@/ui/widgets/FormField';

type DeviceNameDialogProps = {
  title: string;
  /** The initial text. If it is longer than `maxLength`, the user can shorten it but not add to it. */
  text: string;
  /**
   * Compared with the `length` of the string, so many emoji count as two or more.
   */
  maxLength: number;
  positiveBtnStr?: string;
  negativeBtnStr?: string;
  /**
   * Gets the text as it stands in the field, from the positive button or from the "done" key. The
   * dialog does not close itself.
   */
  onConfirm: (text: string) => void;
  onCancel: () => void;
};

/** A dialog for entering a name, with a counter for its length. */
export function DeviceNameDialog({
  title,
  text,
  maxLength,
  positiveBtnStr = i18nt('personinfopage_6'),
  negativeBtnStr = i18nt('all13'),
  onConfirm,
  onCancel,
}: DeviceNameDialogProps) {
  // `text` is read only when the dialog is mounted. If it changes later, the typed name stays.
  const [name, setName] = useState(text);
  const change = (next: string) => {
    // With a maximum of 20, a first text of 25 can shrink to 24, but 26 is refused. Pasting that
    // turns 18 characters into 30 is cut to 20. At 20, further typing is ignored instead of cut,
    // as an insertion in the middle would push out the last character.
    if (next.length <= maxLength || next.length < name.length) setName(next);
    else if (name.length < maxLength) setName(next.slice(0, maxLength));
  };
  return (
    <ModalFrame label={title}>
      <DialogCard
        negative={{text: negativeBtnStr, onPress: onCancel}}
        positive={{text: positiveBtnStr, onPress: () => onConfirm(name)}}
      >
        <DialogTitle style={dialogTextStyles.title}>{title}</DialogTitle>
        <View style={styles.row}>
          <FormField
            accessibilityLabel={title}
            autoFocus
            value={name}
            onChangeText={change}
            onSubmitEditing={() => onConfirm(name)}
            returnKeyType="done"
            style={LabelFont.font15}
          />
          <SubText t12 color={ColorPalette.f707487}>
            {`${name.length}/${maxLength}`}
          </SubText>
        </View>
      </DialogCard>
    </ModalFrame>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s8,
    minHeight: touchTarget,
    marginHorizontal: spacing.s24,
    marginBottom: spacing.s24,
    borderBottomWidth: 1,
    borderBottomColor: ColorPalette.divideLine,
  },
});

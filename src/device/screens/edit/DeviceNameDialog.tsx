/** Asks for a name, and counts its letters. */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {LabelFont} from '@/theme/labelFont';
import {ColorPalette} from '@/theme/palette';
import {spacing, touchTarget} from '@/theme/spacing';
import {cardTextStyles, DialogCard} from '@/ui/dialogs/DialogCard';
import {DialogTitle} from '@/ui/dialogs/DialogTitle';
import {ModalFrame} from '@/ui/dialogs/ModalFrame';
import {SubText} from '@/ui/text/SubText';
import {FormField} from '@/ui/widgets/FormField';

type DeviceNameDialogProps = {
  title: string;
  /** Where the user begins. A longer one than is allowed can only be shortened. */
  text: string;
  maxLength: number;
  positiveBtnStr?: string;
  negativeBtnStr?: string;
  onConfirm: (text: string) => void;
  onCancel: () => void;
};

export function DeviceNameDialog({
  title,
  text,
  maxLength,
  positiveBtnStr = i18nt('personinfopage_6'),
  negativeBtnStr = i18nt('all13'),
  onConfirm,
  onCancel,
}: DeviceNameDialogProps) {
  const [typed, setTyped] = useState(text);
  const change = (next: string) => {
    if (next.length <= maxLength || next.length < typed.length) setTyped(next);
    else if (typed.length < maxLength) setTyped(next.slice(0, maxLength));
  };
  return (
    <ModalFrame label={title}>
      <DialogCard
        negative={{text: negativeBtnStr, onPress: onCancel}}
        positive={{text: positiveBtnStr, onPress: () => onConfirm(typed)}}
      >
        <DialogTitle style={cardTextStyles.title}>{title}</DialogTitle>
        <View style={styles.row}>
          <FormField
            accessibilityLabel={title}
            autoFocus
            value={typed}
            onChangeText={change}
            onSubmitEditing={() => onConfirm(typed)}
            returnKeyType="done"
            style={LabelFont.font15}
          />
          <SubText t12 color={ColorPalette.f707487}>
            {`${typed.length}/${maxLength}`}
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

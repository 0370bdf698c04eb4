/** Says which kind of device a list shows, and offers the others. */
import {StyleSheet} from 'react-native';
import {getDeviceTypeDesc} from '@/domain/devices/deviceKinds';
import type {DeviceTypeItem} from '@/foundation/enums';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {useItemChoice} from '@/ui/dialogs/useItemChoice';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/**
 * The parent owns the selection: the bar shows `kind` and reports a new choice through `onChange`,
 * but changes nothing until it receives the new value.
 */
type KindBarProps = {
  kinds: readonly DeviceTypeItem[];
  kind: DeviceTypeItem;
  onChange: (kind: DeviceTypeItem) => void;
};

export function KindBar({kinds, kind, onChange}: KindBarProps) {
  // Serves both as the text of the bar and as the label of the choice, so the two cannot differ.
  const title = getDeviceTypeDesc(kind);
  // Returns the function that starts the choice when the bar is pressed. The names in it come from
  // the same function as the title.
  const choose = useItemChoice({
    items: kinds,
    chosen: kind,
    titleOf: getDeviceTypeDesc,
    label: title,
    onChange,
  });

  return (
    <SubTouchableOpacity onPress={choose} style={styles.bar}>
      <SubText t15 bold numberOfLines={1} style={styles.title}>
        {title}
      </SubText>
      <Icon name="unfold" size={scaleSize(16)} color={ColorPalette.f707487} />
    </SubTouchableOpacity>
  );
}

/**
 * Only the title may shrink, so a long name is cut to its single line while the icon beside it
 * stays visible.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s4,
    minHeight: touchTarget,
    paddingHorizontal: spacing.s16,
    backgroundColor: ColorPalette.white,
  },
  title: {flexShrink: 1},
});

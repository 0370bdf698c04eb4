/** Says which kind of device a list shows, and offers the others. */
import {StyleSheet} from 'react-native';
import {getDeviceTypeDesc} from '@/device/deviceKinds';
import type {DeviceTypeItem} from '@/foundation/enums';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Dialog} from '@/ui/dialogs/Dialog';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type KindBarProps = {
  kinds: readonly DeviceTypeItem[];
  kind: DeviceTypeItem;
  onChange: (kind: DeviceTypeItem) => void;
};

export function KindBar({kinds, kind, onChange}: KindBarProps) {
  const {bottom} = useInsets();
  const title = getDeviceTypeDesc(kind);

  const choose = () =>
    Dialog.showItemListChecker({
      title,
      datas: kinds.map(getDeviceTypeDesc),
      selectedItem: title,
      safeAreaBottom: bottom,
      confirmHandler: chosen => {
        const found = kinds.find(item => getDeviceTypeDesc(item) === chosen);
        if (found && chosen !== title) onChange(found);
      },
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

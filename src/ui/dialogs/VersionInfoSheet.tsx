/*
 * Shows a list of names and versions in a panel at the bottom of the screen.
 * `showBottomVersionInfoDialog` puts the sheet into the overlay, and both the close button and the
 * back key take it away with `closeDialog`. The sheet has no visibility state of its own, so it
 * relies on being shown through that overlay.
 */
import {ScrollView, StyleSheet, View} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {withColon} from '@/foundation/i18n/separators';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {DialogTitle} from './DialogTitle';
import {ModalFrame} from './ModalFrame';
import {closeDialog, showOverlay} from './overlay';

export type VersionInfoSheetProps = {
  title?: string;
  /**
   * A version that is null, undefined or an empty string is shown as `Constant.NO_DATA_SHOW`, so
   * callers can pass on a missing version as it is. Names may repeat, because the rows are keyed
   * by position.
   */
  items: readonly {name: string; version?: string | null}[];
};

/** A sheet that lists the firmware versions of a device. */
export function VersionInfoSheet({title, items}: VersionInfoSheetProps) {
  return (
    <ModalFrame placement="bottom" onBackKey={closeDialog} label={title}>
      <View style={styles.sheet}>
        <View style={styles.header}>
          <DialogTitle style={styles.title}>{title}</DialogTitle>
          <SubTouchableOpacity style={styles.close} onPress={closeDialog}>
            <SubText t15>{i18nt('firmware_dialog_close')}</SubText>
          </SubTouchableOpacity>
        </View>
        <ScrollView contentContainerStyle={styles.rows}>
          {items.map(({name, version}, index) => (
            <View key={index} style={styles.row}>
              <SubText t15 color={ColorPalette.f707487} style={styles.name}>
                {withColon(name)}
              </SubText>
              <SubText t15 color={ColorPalette.textLabelColor} style={styles.version}>
                {version || Constant.NO_DATA_SHOW}
              </SubText>
            </View>
          ))}
        </ScrollView>
      </View>
    </ModalFrame>
  );
}

export const showBottomVersionInfoDialog = (versions: VersionInfoSheetProps) =>
  showOverlay(<VersionInfoSheet {...versions} />);

/**
 * The close button lies over the right edge of the header, outside the normal layout. The equal
 * side margins of the title keep it centred and leave room for that button, so a longer close
 * label needs wider margins. The sheet takes a fixed share of the height, and a long list scrolls
 * below the header.
 */
const styles = StyleSheet.create({
  sheet: {
    height: '70%',
    backgroundColor: ColorPalette.white,
    borderTopLeftRadius: scaleSize(12),
    borderTopRightRadius: scaleSize(12),
  },
  header: {
    minHeight: scaleSize(52),
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderBottomColor: ColorPalette.divideTimeLine,
  },
  title: {marginHorizontal: scaleSize(92)},
  close: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: 0,
    justifyContent: 'center',
    paddingHorizontal: spacing.s16,
  },
  rows: {paddingTop: spacing.s8, paddingBottom: scaleSize(34)},
  row: {flexDirection: 'row', paddingHorizontal: spacing.s16, paddingVertical: spacing.s12},
  name: {flex: 1, marginRight: spacing.s16},
  version: {maxWidth: '60%', textAlign: 'right'},
});

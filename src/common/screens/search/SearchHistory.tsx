/*
 * Draws earlier keywords as pressable rows under a heading with a clear button. It keeps no state
 * of its own: the keywords come in as props, and a press on a row hands its keyword to `onSearch`.
 * The clear button only opens a dialog, and `onClear` runs when the user confirms there.
 */
import {ScrollView, StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Dialog} from '@/ui/dialogs/Dialog';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {IconButton} from '@/ui/widgets/IconButton';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type SearchHistoryProps = {
  /**
   * Shown in the given order, so the caller does the sorting. Each keyword is also the React key
   * of its row, so the list must not contain duplicates.
   */
  keywords: readonly string[];
  onSearch: (keyword: string) => void;
  onClear: () => void;
};

/** The keywords of earlier searches. A press on a keyword searches for it again. */
export function SearchHistory({keywords, onSearch, onClear}: SearchHistoryProps) {
  const {bottom} = useInsets();
  const confirmClearing = () =>
    Dialog.showConfirmDialogOrigin({
      title: i18nt('search_history_2'),
      positiveClickStr: i18nt('search_history_3'),
      positiveClick: onClear,
      negativeClickStr: i18nt('search_history_4'),
      // Declining leaves the keywords as they are.
      negativeClick: () => undefined,
      canCancelByBackKey: false,
    });

  // With `handled`, a tap on a row works at once while the keyboard is open; by default, the first
  // tap would only close the keyboard. The bottom inset pads the scrolled content, so the last row
  // can be moved clear of the screen edge.
  return (
    <View style={styles.page}>
      <View style={styles.heading}>
        <SubText t15 bold accessibilityRole="header" style={styles.title}>
          {i18nt('search_history_1')}
        </SubText>
        <IconButton
          icon="a-cleanup"
          label={i18nt('search_history_2')}
          iconProps={{size: scaleSize(18), color: ColorPalette.f777B88}}
          onPress={confirmClearing}
        />
      </View>
      <HorizontalSeparator />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{paddingBottom: bottom}}>
        {keywords.map(keyword => (
          <SubTouchableOpacity key={keyword} style={styles.row} onPress={() => onSearch(keyword)}>
            <SubText t14 color={ColorPalette.f515561} numberOfLines={2}>
              {keyword}
            </SubText>
          </SubTouchableOpacity>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: ColorPalette.white},
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: scaleSize(48),
    paddingHorizontal: spacing.s16,
  },
  title: {flex: 1},
  row: {justifyContent: 'center', minHeight: touchTarget, paddingHorizontal: spacing.s16},
});

/** The end of a list that loads its pages itself, as `RefreshListView` does not. */
import {StyleSheet} from 'react-native';
import {RefreshState, type RefreshStateValue} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {scaleSize} from '@/theme/screen';
import {ListFooterBox} from './ListFooterBox';

type RefreshFooterProps = {refreshState?: RefreshStateValue; textColor?: string; bgColor?: string};

export function RefreshFooter({refreshState, textColor, bgColor}: RefreshFooterProps) {
  // An empty list gets no footer, not even the blank box that other states without a text keep.
  if (refreshState === RefreshState.EmptyData) return null;
  // Without a state, or with `Failure`, which has no entry in `texts`, the box stays blank but
  // keeps its height.
  const text = refreshState !== undefined && texts[refreshState];
  return (
    <ListFooterBox
      text={text ? i18nt(text) : ''}
      textColor={textColor}
      isLoading={refreshState === RefreshState.FooterRefreshing}
      style={[styles.box, {backgroundColor: bgColor}]}
    />
  );
}

/**
 * `HeaderRefreshing` has a text but no spinner, since `isLoading` is true for `FooterRefreshing`
 * alone.
 */
const texts: Partial<Record<RefreshStateValue, Parameters<typeof i18nt>[0]>> = {
  [RefreshState.NoMoreData]: 'RefreshFooter_334_1_0',
  [RefreshState.FooterRefreshing]: 'RefreshFooter_334_1_1',
  [RefreshState.HeaderRefreshing]: 'RefreshFooter_334_1_2',
  [RefreshState.Idle]: 'RefreshFooter_334_1_3',
};

/**
 * Raises the minimum height of `ListFooterBox` from 44 to 50, as its `style` comes after its own
 * styles.
 */
const styles = StyleSheet.create({
  box: {minHeight: scaleSize(50)},
});

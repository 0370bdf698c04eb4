/*
 * Turns the refresh state of a list into the text and loading flag of a `ListFooterBox`. The state
 * is looked up in a table of message keys, and the key is translated on each render.
 */
import {StyleSheet} from 'react-native';
import {RefreshState, type RefreshStateValue} from '@/foundation/enums';
import type {MessageKey} from '@/catalogue';
import {i18nt} from '@/foundation/i18n/i18n';
import {scaleSize} from '@/theme/screen';
import {ListFooterBox} from '@/ui/lists/ListFooterBox';

type RefreshFooterProps = {refreshState?: RefreshStateValue; textColor?: string; bgColor?: string};

/**
 * Partial, because a state may have no text. For such a state the lookup gives undefined, and the
 * box is shown without a text.
 */
const texts: Partial<Record<RefreshStateValue, MessageKey>> = {
  [RefreshState.NoMoreData]: 'RefreshFooter_334_1_0',
  [RefreshState.FooterRefreshing]: 'RefreshFooter_334_1_1',
  [RefreshState.HeaderRefreshing]: 'RefreshFooter_334_1_2',
  [RefreshState.Idle]: 'RefreshFooter_334_1_3',
};

/** Shows the loading state at the end of a list that loads its next page automatically. */
export function RefreshFooter({refreshState, textColor, bgColor}: RefreshFooterProps) {
  // An empty list gets no footer at all, whereas an undefined state still renders the box.
  if (refreshState === RefreshState.EmptyData) return null;
  const text = refreshState === undefined ? undefined : texts[refreshState];
  return (
    <ListFooterBox
      isLoading={refreshState === RefreshState.FooterRefreshing}
      text={text && i18nt(text)}
      textColor={textColor}
      style={[styles.box, {backgroundColor: bgColor}]}
    />
  );
}

/**
 * The minimum height keeps the box from collapsing when it has no text.
 */
const styles = StyleSheet.create({box: {minHeight: scaleSize(50)}});

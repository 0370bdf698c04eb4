import {useLayoutEffect, type ReactElement, type ReactNode, type Ref, type RefObject} from 'react';
import {
  ActivityIndicator,
  FlatList,
  StyleSheet,
  View,
  type FlatListProps,
  type ListRenderItem,
  type ListRenderItemInfo,
} from 'react-native';
import {RefreshState, type RefreshStateValue} from '@/foundation/enums';
import {getAccessibilityLabel} from '@/foundation/i18n/accessibilityLabel';
import {i18nt} from '@/foundation/i18n/i18n';
import {withColonAndSpace} from '@/foundation/i18n/separators';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {Icon} from '@/ui/icons/Icon';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {BottomInset} from './BottomInset';
import {EmptyView} from './EmptyView';
import {ListFooterBox} from './ListFooterBox';
import {MemoizedListCell} from './MemoizedListCell';
import {PullToRefresh} from './PullToRefresh';
import {RefreshFailedBar} from './RefreshFailedBar';
import {renderScrollComponent} from './scroller';
import {useEndReached} from './useEndReached';

export {RefreshState};

/** The list renders the visible rows, and those within two heights of the list above and below them. */
const WINDOW_SIZE = 5;

type FooterProps = {
  /** Shown at the end of the list while there are more pages. */
  footerIdleText?: string;
  footerRefreshingText?: string;
  footerNoMoreDataText?: string;
  footerFailureText?: string;
  footerRefreshingComponent?: ReactElement;
  footerNoMoreDataComponent?: ReactElement;
  footerFailureComponent?: ReactElement;
};

export type RefreshListViewProps<Row> = FlatListProps<Row> &
  FooterProps & {
    ref?: Ref<FlatList<Row>>;
    /** Identifies the query, such as a filter, whose rows are shown. When it changes, the list scrolls to its top. */
    queryKey?: string | number;
    refreshState?: RefreshStateValue;
    onHeaderRefresh?: (state: RefreshStateValue) => void;
    onFooterRefresh?: (state: RefreshStateValue) => void;
    /**
     * The rows are outdated because a reload failed. Shows a bar above them that calls `reload` when it is pressed.
     */
    hasReloadFailed?: boolean;
    reload?: () => void;
    /** Lets the user reload the list by pulling it down. */
    refreshable?: boolean;
    /** Shown at the end of the list in every state, before the text or icon of that state. */
    footerComponent?: ReactNode;
    /** Shown in the middle of the list if the service has returned no rows. */
    emptyDataComponent?: ReactNode;
  };

/**
 * A list that is loaded page by page. It sends no requests itself: it calls `onHeaderRefresh` for the first page and
 * `onFooterRefresh` for the next one, and shows the `refreshState` of its parent. `usePagedList` provides these props.
 */
export const RefreshListView = <Row,>({queryKey, ...list}: RefreshListViewProps<Row>) => (
  <ListOfQuery key={queryKey} {...list} />
);

function ListOfQuery<Row>({
  refreshState,
  onHeaderRefresh,
  onFooterRefresh,
  hasReloadFailed = false,
  reload,
  refreshable = false,
  footerIdleText,
  footerRefreshingText,
  footerNoMoreDataText,
  footerFailureText,
  footerRefreshingComponent,
  footerNoMoreDataComponent,
  footerFailureComponent,
  footerComponent,
  emptyDataComponent,
  data,
  renderItem,
  extraData,
  onLayout,
  onContentSizeChange,
  onScroll,
  contentContainerStyle,
  ...list
}: Omit<RefreshListViewProps<Row>, 'queryKey'>) {
  const hasRows = data != null && data.length > 0;
  const isRefreshing = refreshState === RefreshState.HeaderRefreshing;

  const refresh = () => {
    if (isRefreshing || refreshState === RefreshState.FooterRefreshing) return;
    onHeaderRefresh?.(RefreshState.HeaderRefreshing);
  };
  const end = useEndReached({
    data,
    refreshState,
    isHorizontal: Boolean(list.horizontal),
    onReached: () => onFooterRefresh?.(RefreshState.FooterRefreshing),
  });
  const retry = () => {
    if (hasRows) onFooterRefresh?.(RefreshState.FooterRefreshing);
    else onHeaderRefresh?.(RefreshState.HeaderRefreshing);
  };

  // Do not show "No data" while the first page loads or after it failed to load.
  const emptyContent =
    refreshState === RefreshState.Failure ? (
      <EmptyView
        text={footerFailureText || i18nt('HRefreshListView_88_1_1')}
        bgColor={ColorPalette.transparent}
        onPress={retry}
      />
    ) : isRefreshing ? (
      !refreshable && <ActivityIndicator color={ThemePalette.refreshTintColor} />
    ) : (
      emptyDataComponent
    );

  return (
    <>
      {hasReloadFailed && reload && <RefreshFailedBar onPress={reload} />}
      <FlatList
        data={data}
        extraData={extraData}
        renderItem={
          renderItem &&
          (row => (
            <ListRow
              {...row}
              renderRow={renderItem}
              extraData={extraData}
              isLast={row.index === Number(data?.length) - 1}
              isLastRowRenderedRef={end.isLastRowRenderedRef}
            />
          ))
        }
        CellRendererComponent={MemoizedListCell}
        windowSize={WINDOW_SIZE}
        renderScrollComponent={renderScrollComponent}
        onLayout={event => {
          end.onLayout(event);
          onLayout?.(event);
        }}
        onContentSizeChange={(width, newHeight) => {
          end.onContentSizeChange(width, newHeight);
          onContentSizeChange?.(width, newHeight);
        }}
        onScroll={event => {
          end.onScroll(event);
          onScroll?.(event);
        }}
        // Closes the keyboard of a search field, which would cover the results.
        keyboardDismissMode="on-drag"
        refreshControl={
          refreshable ? <PullToRefresh refreshing={isRefreshing} onRefresh={refresh} /> : undefined
        }
        ListEmptyComponent={<View style={styles.empty}>{emptyContent}</View>}
        contentContainerStyle={[contentContainerStyle, !hasRows && styles.fillHeight]}
        ListFooterComponent={
          <View style={styles.footer}>
            {footerComponent}
            {refreshState === RefreshState.Idle && <ListFooterBox text={footerIdleText} />}
            {refreshState === RefreshState.FooterRefreshing &&
              (footerRefreshingComponent ?? (
                <ListFooterBox isLoading text={footerRefreshingText ?? i18nt('index_80_1_0')} />
              ))}
            {refreshState === RefreshState.NoMoreData &&
              (footerNoMoreDataComponent ?? (
                <ListFooterBox text={footerNoMoreDataText ?? i18nt('index_80_1_2')} />
              ))}
            {refreshState === RefreshState.Failure && hasRows && (
              <RetryButton text={footerFailureText} onPress={retry}>
                {footerFailureComponent}
              </RetryButton>
            )}
            {hasRows && !list.horizontal && <BottomInset />}
          </View>
        }
        {...list}
      />
    </>
  );
}

type ListRowProps = ListRenderItemInfo<any> & {
  renderRow: ListRenderItem<any>;
  extraData: unknown;
  isLast: boolean;
  isLastRowRenderedRef: RefObject<boolean>;
};

/**
 * A row of the list. `MemoizedListCell` renders it again only if its props have changed, so `extraData` has to be one
 * of them.
 */
function ListRow({renderRow, item, index, separators, isLast, isLastRowRenderedRef}: ListRowProps) {
  useLayoutEffect(() => {
    if (!isLast) return;
    isLastRowRenderedRef.current = true;
    return () => {
      isLastRowRenderedRef.current = false;
    };
  }, [isLast, isLastRowRenderedRef]);
  return renderRow({item, index, separators});
}

type RetryButtonProps = {text?: string; onPress: () => void; children?: ReactNode};

/** A button that loads the data again after a failure. Without a text it shows only an icon. */
export const RetryButton = ({text, onPress, children}: RetryButtonProps) => (
  <SubTouchableOpacity
    accessibilityLabel={(text ? withColonAndSpace(text) : '') + getAccessibilityLabel('tryAgain')}
    onPress={onPress}
  >
    {children ?? (
      <ListFooterBox text={text}>
        <Icon name="refresh" size={scaleSize(20)} color={ThemePalette.themeColor} />
      </ListFooterBox>
    )}
  </SubTouchableOpacity>
);

const styles = StyleSheet.create({
  // The empty list fills the available height, so that its content is in the middle.
  fillHeight: {flexGrow: 1},
  empty: {flexGrow: 1, alignItems: 'center', justifyContent: 'center'},
  footer: {alignItems: 'center'},
});

/**
 * The list of everything that the service gives in pages. It loads nothing: it asks its owner for the first or
 * the next page, and draws what the owner's `refreshState` says. `usePagedList` is such an owner.
 */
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
import {i18nt} from '@/foundation/i18n/i18n';
import {beforeValue} from '@/foundation/i18n/joints';
import {spoken} from '@/foundation/i18n/spoken';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {Icon} from '@/ui/icons/Icon';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {EmptyView} from './EmptyView';
import {KeptListCell} from './ListCell';
import {ListFooterBox} from './ListFooterBox';
import {PageEnd} from './PageEnd';
import {PullToRefresh} from './PullToRefresh';
import {RefreshFailedBar} from './RefreshFailedBar';
import {renderScroller} from './scroller';
import {useEndOfList} from './useEndOfList';

export {RefreshState};

/** How many heights of the list are drawn: the one that is seen, and two before and after it. */
const WINDOW_SIZE = 5;

type FooterProps = {
  /** While there is more to load. */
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
    /** What the rows answer, such as a filter. The rows of another question begin at their top. */
    question?: string | number;
    refreshState?: RefreshStateValue;
    onHeaderRefresh?: (state: RefreshStateValue) => void;
    onFooterRefresh?: (state: RefreshStateValue) => void;
    /** The rows could not be loaded anew. A bar above them says so, and loads them by `reload`. */
    hasRenewalFailed?: boolean;
    reload?: () => void;
    /** Lets the list be pulled down to load it anew. */
    refreshable?: boolean;
    /** Stands above the footer of every state. */
    footerComponent?: ReactNode;
    /** Stands in the middle of the list while it has no rows. */
    emptyDataComponent?: ReactNode;
  };

export const RefreshListView = <Row,>({question, ...list}: RefreshListViewProps<Row>) => (
  <ListOfAnswer key={question} {...list} />
);

function ListOfAnswer<Row>({
  refreshState,
  onHeaderRefresh,
  onFooterRefresh,
  hasRenewalFailed = false,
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
}: Omit<RefreshListViewProps<Row>, 'question'>) {
  const hasRows = data != null && data.length > 0;
  const isRefreshing = refreshState === RefreshState.HeaderRefreshing;

  const refresh = () => {
    if (isRefreshing || refreshState === RefreshState.FooterRefreshing) return;
    onHeaderRefresh?.(RefreshState.HeaderRefreshing);
  };
  const end = useEndOfList({
    data,
    refreshState,
    isHorizontal: Boolean(list.horizontal),
    onReached: () => onFooterRefresh?.(RefreshState.FooterRefreshing),
  });
  const retry = () => {
    if (hasRows) onFooterRefresh?.(RefreshState.FooterRefreshing);
    else onHeaderRefresh?.(RefreshState.HeaderRefreshing);
  };

  // "No data" would be untrue while the first page is on its way, and after it failed to come.
  const placeholder =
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
      {hasRenewalFailed && reload && <RefreshFailedBar onPress={reload} />}
      <FlatList
        data={data}
        extraData={extraData}
        renderItem={
          renderItem &&
          (row => (
            <ListRow
              {...row}
              draw={renderItem}
              extraData={extraData}
              isLast={row.index === Number(data?.length) - 1}
              isEndDrawnRef={end.isEndDrawnRef}
            />
          ))
        }
        CellRendererComponent={KeptListCell}
        windowSize={WINDOW_SIZE}
        renderScrollComponent={renderScroller}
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
        // A keyboard left open by a search would cover what it has found.
        keyboardDismissMode="on-drag"
        refreshControl={
          refreshable ? <PullToRefresh refreshing={isRefreshing} onRefresh={refresh} /> : undefined
        }
        ListEmptyComponent={<View style={styles.empty}>{placeholder}</View>}
        contentContainerStyle={[contentContainerStyle, !hasRows && styles.filling]}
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
              <FailureArea text={footerFailureText} onPress={retry}>
                {footerFailureComponent}
              </FailureArea>
            )}
            {hasRows && !list.horizontal && <PageEnd />}
          </View>
        }
        {...list}
      />
    </>
  );
}

type ListRowProps = ListRenderItemInfo<any> & {
  draw: ListRenderItem<any>;
  extraData: unknown;
  isLast: boolean;
  isEndDrawnRef: RefObject<boolean>;
};

/** An element that says what to draw, so that `KeptListCell` can tell whether anything has changed. */
function ListRow({draw, item, index, separators, isLast, isEndDrawnRef}: ListRowProps) {
  useLayoutEffect(() => {
    if (!isLast) return;
    isEndDrawnRef.current = true;
    return () => {
      isEndDrawnRef.current = false;
    };
  }, [isLast, isEndDrawnRef]);
  return draw({item, index, separators});
}

type FailureAreaProps = {text?: string; onPress: () => void; children?: ReactNode};

/** A tap on it tries again. At the end of a list it has no text unless the owner gives one. */
export const FailureArea = ({text, onPress, children}: FailureAreaProps) => (
  <SubTouchableOpacity
    accessibilityLabel={(text ? beforeValue(text) : '') + spoken('tryAgain')}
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
  // What stands in the place of the rows stands in the middle of the list.
  filling: {flexGrow: 1},
  empty: {flexGrow: 1, alignItems: 'center', justifyContent: 'center'},
  footer: {alignItems: 'center'},
});

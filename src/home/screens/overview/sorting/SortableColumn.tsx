/*
 * Shows items in a scrollable column and lets the user reorder them by dragging or in single
 * steps. `HoldToDrag` reports finger positions to `SortableItemView`, which converts them into a
 * top position within the column. `SortableColumn` derives the drop index from that position, and
 * the other items make room for it. One edge scroller is shared by the column and its items: it
 * holds the scroll offset, and calls back when it scrolls the page under a resting finger. The
 * parent owns the order: `onSort` only reports the new ids, and the column keeps showing `items`
 * as given.
 */
import {useEffect, useRef, useState, type ReactNode} from 'react';
import {Animated, ScrollView, StyleSheet, View, type LayoutChangeEvent, type ViewStyle} from 'react-native';
import {radius, spacing} from '@/theme/spacing';
import {animateTo} from '@/ui/motion';
import {createEdgeScroller, type EdgeScroller} from './edgeScroller';
import {HoldToDrag} from './HoldToDrag';
import {getItemTops, getOrderAfterDrop, moveItem, type StackedItem} from './stack';

export type SortableItem = StackedItem & {
  title: string;
  content: ReactNode;
  /** Rendered in front of the content. Unlike the content, it can be pressed. */
  control?: ReactNode;
};

type SortableColumnProps = {
  /** `height` is an estimate, which is used until the item is rendered and measured. */
  items: readonly SortableItem[];
  onSort: (ids: string[]) => void;
  /** Shown below the last item. */
  children?: ReactNode;
  contentStyle?: ViewStyle;
};

const GAP = spacing.s8;

/** A scrollable column of items that the user can sort by dragging them. */
export function SortableColumn({items, onSort, children, contentStyle}: SortableColumnProps) {
  const page = useRef<ScrollView>(null);
  // Created once per mounted column. Its offset and speed change without a render, so callbacks
  // from older renders still read current values.
  const [scroll] = useState(createEdgeScroller);
  // Measured heights by item id. They take precedence over the estimates in `items`.
  const [heights, setHeights] = useState<Record<string, number>>({});
  const [draggedId, setDraggedId] = useState<string>();
  /** The index at which the dragged item would be dropped. */
  const [dropPosition, setDropPosition] = useState(0);
  // An unmount during a drag has to end the frame loop, which otherwise keeps scheduling itself.
  useEffect(() => scroll.stop, [scroll]);

  // Follows the order of `items` even during a drag, so each drop position is calculated from the
  // same starting point.
  const stack = items.map(({id, height}) => ({id, height: heights[id] ?? height}));
  const ids = items.map(({id}) => id);
  // During a drag this is a preview of the result. The views are still rendered in the order of
  // `items` and only get new tops, so the view under the finger keeps its place in the tree.
  const order = draggedId === undefined ? ids : moveItem(ids, draggedId, dropPosition);
  // Has one entry more than there are items. Heights of 100 and 300 give 0, 100 + GAP and 400 + 2
  // * GAP. The last entry is the height of the container, which its absolutely positioned children
  // cannot stretch.
  const tops = getItemTops(
    order.flatMap(id => stack.find(item => item.id === id) ?? []),
    GAP,
  );

  // The drop position starts at the item's own index. Otherwise the index of the previous drag
  // would rearrange the column before the finger moves.
  const startDrag = (id: string, onScroll: () => void) => {
    setDraggedId(id);
    setDropPosition(ids.indexOf(id));
    scroll.start({scrollTo: y => page.current?.scrollTo({y, animated: false}), onScroll});
  };
  const dragTo = (id: string, top: number) =>
    setDropPosition(getOrderAfterDrop(stack, id, top, GAP).indexOf(id));
  // The final order is calculated from `top` again, not read from the `dropPosition` state.
  // `onSort` is also called if the item was dropped at its old place.
  const endDrag = (id: string, top: number) => {
    scroll.stop();
    setDraggedId(undefined);
    onSort(getOrderAfterDrop(stack, id, top, GAP));
  };
  // A step beyond either end is ignored: moving the first item up gives position -1, and `onSort`
  // is not called.
  const moveBy = (id: string, step: 1 | -1) => {
    const position = ids.indexOf(id) + step;
    if (position >= 0 && position < ids.length) onSort(moveItem(ids, id, position));
  };

  return (
    <ScrollView
      ref={page}
      scrollEnabled={draggedId === undefined}
      // The scroll bar would disappear during each drag, and change the width of the page.
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={({nativeEvent}) => scroll.updatePageMeasures({offset: nativeEvent.contentOffset.y})}
      onLayout={({nativeEvent}) => {
        scroll.updatePageMeasures({height: nativeEvent.layout.height});
        // Finger positions refer to the screen, so the scroller needs the top of the page in the
        // window to find its edges.
        const frame = page.current?.getNativeScrollRef?.() as View | null | undefined;
        frame?.measureInWindow((_, top) => scroll.updatePageMeasures({top}));
      }}
      onContentSizeChange={(_, height) => scroll.updatePageMeasures({contentHeight: height})}
      style={styles.page}
      contentContainerStyle={contentStyle}
    >
      <View style={{height: tops.at(-1)}}>
        {items.map(item => (
          <SortableItemView
            key={item.id}
            item={item}
            position={order.indexOf(item.id) + 1}
            count={items.length}
            top={tops[order.indexOf(item.id)] ?? 0}
            isDragged={draggedId === item.id}
            scroll={scroll}
            onDragStart={onScroll => startDrag(item.id, onScroll)}
            onDrag={top => dragTo(item.id, top)}
            onDragEnd={top => endDrag(item.id, top)}
            onStep={step => moveBy(item.id, step)}
            onLayout={({nativeEvent: {layout}}) =>
              setHeights(known => ({...known, [item.id]: layout.height}))
            }
          />
        ))}
      </View>
      {children}
    </ScrollView>
  );
}

type SortableItemViewProps = {
  item: SortableItem;
  position: number;
  count: number;
  /**
   * Where the item rests. It is not applied while the item is dragged.
   */
  top: number;
  isDragged: boolean;
  scroll: EdgeScroller;
  /**
   * Hands over the function that realigns the item after the page has scrolled.
   */
  onDragStart: (onScroll: () => void) => void;
  onDrag: (top: number) => void;
  onDragEnd: (top: number) => void;
  onStep: (step: 1 | -1) => void;
  onLayout: (event: LayoutChangeEvent) => void;
};

function SortableItemView({
  item: {title, content, control},
  position,
  count,
  top,
  isDragged,
  scroll,
  onDragStart,
  onDrag,
  onDragEnd,
  onStep,
  onLayout,
}: SortableItemViewProps) {
  // Starts at the resting position, so a newly mounted item does not slide in.
  const [shownTop] = useState(() => new Animated.Value(top));
  /**
   * `finger` is the y position of the finger on the screen. The top of the item in the column is `finger` plus the
   * scroll offset minus `distance`.
   */
  const drag = useRef({finger: 0, distance: 0});

  // During a drag only `followFinger` moves the item. When the drag ends, this effect moves it
  // from where it was released to its slot.
  useEffect(() => {
    if (!isDragged) animateTo(shownTop, top, false);
  }, [isDragged, shownTop, top]);

  // A finger at 300 with a scroll offset of 40 on an item at 200 gives a distance of 140. If the
  // page scrolls to 54 under the resting finger, the top becomes 300 + 54 - 140 = 214.
  const getDraggedTop = () => drag.current.finger + scroll.getOffset() - drag.current.distance;
  const followFinger = () => {
    shownTop.setValue(getDraggedTop());
    onDrag(getDraggedTop());
  };
  return (
    <Animated.View
      onLayout={onLayout}
      style={[styles.item, isDragged && styles.lifted, {transform: [{translateY: shownTop}]}]}
    >
      <HoldToDrag
        title={title}
        position={position}
        count={count}
        onStart={finger => {
          // Has to be set before `onDragStart`, because starting the scroller runs a first step at
          // once, which may already call `followFinger`.
          drag.current = {finger, distance: finger + scroll.getOffset() - top};
          onDragStart(followFinger);
        }}
        onMove={finger => {
          drag.current.finger = finger;
          scroll.updateSpeed(finger);
          followFinger();
        }}
        onEnd={() => onDragEnd(getDraggedTop())}
        onStep={onStep}
      >
        {content}
      </HoldToDrag>
      {control}
    </Animated.View>
  );
}

/**
 * Items lie at the top of the container and are placed by `translateY` alone. `zIndex` keeps the
 * dragged item above those it passes.
 */
const styles = StyleSheet.create({
  page: {flex: 1},
  item: {position: 'absolute', left: 0, right: 0, borderRadius: radius.card},
  lifted: {zIndex: 1, boxShadow: '0px 8px 24px rgba(25, 28, 39, 0.24)'},
});

/** A page of things below one another, whose order is changed by dragging them. */
import {useEffect, useRef, useState, type ReactNode} from 'react';
import {Animated, ScrollView, StyleSheet, View, type LayoutChangeEvent, type ViewStyle} from 'react-native';
import {radius, spacing} from '@/theme/spacing';
import {glide} from '@/ui/motion';
import {createEdgeScroll, type EdgeScroll} from './edgeScroll';
import {HoldToDrag} from './HoldToDrag';
import {orderAt, topsOf, withAt, type Stacked} from './stack';

export type SortableItem = Stacked & {
  title: string;
  content: ReactNode;
  /** Stands above the content and can be pressed. */
  control?: ReactNode;
};

type SortableColumnProps = {
  /** `height` is what an item will need, until it has been drawn. */
  items: readonly SortableItem[];
  onSort: (ids: string[]) => void;
  /** Stands below the last item. */
  children?: ReactNode;
  contentStyle?: ViewStyle;
};

const GAP = spacing.s8;

export function SortableColumn({items, onSort, children, contentStyle}: SortableColumnProps) {
  const page = useRef<ScrollView>(null);
  const [scroll] = useState(createEdgeScroll);
  const [heights, setHeights] = useState<Record<string, number>>({});
  const [dragged, setDragged] = useState<{id: string; order: string[]}>();
  /** A card can be let go before its last move has been drawn. */
  const latestOrder = useRef<string[]>([]);
  useEffect(() => scroll.stop, [scroll]);

  const stack = items.map(({id, height}) => ({id, height: heights[id] ?? height}));
  const order = dragged?.order ?? items.map(({id}) => id);
  const tops = topsOf(
    order.flatMap(id => stack.find(item => item.id === id) ?? []),
    GAP,
  );

  const lift = (id: string, onScroll: () => void) => {
    latestOrder.current = order;
    setDragged({id, order});
    scroll.start({scrollTo: y => page.current?.scrollTo({y, animated: false}), onScroll});
  };
  const drop = () => {
    scroll.stop();
    setDragged(undefined);
    onSort(latestOrder.current);
  };
  const dragTo = (id: string, top: number) => {
    const newOrder = orderAt(stack, id, top, GAP);
    if (String(newOrder) === String(latestOrder.current)) return;
    latestOrder.current = newOrder;
    setDragged({id, order: newOrder});
  };
  const moveBy = (id: string, step: 1 | -1) => {
    const place = order.indexOf(id) + step;
    if (place < 0 || place >= order.length) return;
    onSort(
      withAt(
        order.filter(other => other !== id),
        place,
        id,
      ),
    );
  };

  return (
    <ScrollView
      ref={page}
      scrollEnabled={!dragged}
      // It would come and go with each dragging, and the page would change its width.
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={({nativeEvent}) => scroll.measure({offset: nativeEvent.contentOffset.y})}
      onLayout={({nativeEvent}) => {
        scroll.measure({height: nativeEvent.layout.height});
        const frame = page.current?.getNativeScrollRef?.() as View | null | undefined;
        frame?.measureInWindow((_, top) => scroll.measure({top}));
      }}
      onContentSizeChange={(_, height) => scroll.measure({contentHeight: height})}
      style={styles.page}
      contentContainerStyle={contentStyle}
    >
      <View style={{height: tops.at(-1)}}>
        {items.map(item => (
          <SortablePlace
            key={item.id}
            item={item}
            place={order.indexOf(item.id) + 1}
            count={items.length}
            top={tops[order.indexOf(item.id)] ?? 0}
            isDragged={dragged?.id === item.id}
            scroll={scroll}
            onLift={onScroll => lift(item.id, onScroll)}
            onDrag={top => dragTo(item.id, top)}
            onDrop={drop}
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

type SortablePlaceProps = {
  item: SortableItem;
  place: number;
  count: number;
  top: number;
  isDragged: boolean;
  scroll: EdgeScroll;
  onLift: (onScroll: () => void) => void;
  onDrag: (top: number) => void;
  onDrop: () => void;
  onStep: (step: 1 | -1) => void;
  onLayout: (event: LayoutChangeEvent) => void;
};

function SortablePlace({
  item: {title, content, control},
  place,
  count,
  top,
  isDragged,
  scroll,
  onLift,
  onDrag,
  onDrop,
  onStep,
  onLayout,
}: SortablePlaceProps) {
  const [shownTop] = useState(() => new Animated.Value(top));
  /** Where the finger is, and how far above it the item began, counted from the top of the whole column. */
  const hold = useRef({finger: 0, distance: 0});

  useEffect(() => {
    if (!isDragged) glide(shownTop, top, false);
  }, [isDragged, shownTop, top]);

  const followFinger = () => {
    const {finger, distance} = hold.current;
    const newTop = finger + scroll.offset() - distance;
    shownTop.setValue(newTop);
    onDrag(newTop);
  };
  return (
    <Animated.View
      onLayout={onLayout}
      style={[styles.item, isDragged && styles.lifted, {transform: [{translateY: shownTop}]}]}
    >
      <HoldToDrag
        title={title}
        place={place}
        count={count}
        onStart={finger => {
          hold.current = {finger, distance: finger + scroll.offset() - top};
          onLift(followFinger);
        }}
        onMove={finger => {
          hold.current.finger = finger;
          scroll.follow(finger);
          followFinger();
        }}
        onEnd={onDrop}
        onStep={onStep}
      >
        {content}
      </HoldToDrag>
      {control}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: {flex: 1},
  item: {position: 'absolute', left: 0, right: 0, borderRadius: radius.card},
  lifted: {zIndex: 1, boxShadow: '0px 8px 24px rgba(25, 28, 39, 0.24)'},
});

/*
 * Lays pages side by side in a paging `ScrollView` and draws a row of dots if there is more than
 * one page. The scroll position is the single source of the current page: `onScroll` turns it into
 * an index, which selects the highlighted dot and hides the other pages from screen readers. A
 * press on a dot only scrolls, and the highlight follows from the scroll events.
 */
import {type ReactNode, useRef, useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {HitSlopArea} from './HitSlopArea';
import {UnthrottledTouchable} from './unthrottledTouchables';

type PagesWithDotsProps = {
  /** The width of each page. */
  width: number;
  /**
   * `title` is the React key of both the page and its dot, so titles must be unique. It is not
   * drawn by this component but is what screen readers read for the dot.
   */
  pages: readonly {title: string; content: ReactNode}[];
};

/**
 * Pages that the user swipes through horizontally. The dots below show the current page, and a press on a dot opens
 * its page.
 */
export function PagesWithDots({width, pages}: PagesWithDotsProps) {
  const scrollView = useRef<ScrollView>(null);
  // Rounding switches the index halfway between pages: with a `width` of 300, an offset of 140
  // gives 0 and one of 160 gives 1.
  const [scrolledIndex, setScrolledIndex] = useState(0);
  // The list can get shorter while a later page is open. If three pages become two while
  // `scrolledIndex` is 2, this gives 1, so that a dot stays highlighted.
  const current = Math.min(scrolledIndex, pages.length - 1);
  return (
    <View>
      <ScrollView
        ref={scrollView}
        horizontal
        pagingEnabled
        nestedScrollEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={({nativeEvent}) => setScrolledIndex(Math.round(nativeEvent.contentOffset.x / width))}
        style={{width}}
      >
        {pages.map(({title, content}, index) => (
          <View key={title} style={{width}} aria-hidden={index !== current}>
            {content}
          </View>
        ))}
      </ScrollView>
      {pages.length > 1 && (
        <View role="tablist" style={styles.dots}>
          {pages.map(({title}, index) => (
            <UnthrottledTouchable
              key={title}
              accessibilityRole="tab"
              accessibilityLabel={title}
              aria-selected={index === current}
              hitSlop={dotHitSlop}
              onPress={() => scrollView.current?.scrollTo({x: index * width})}
              style={[styles.dot, index === current && styles.currentDot]}
            >
              <HitSlopArea {...dotHitSlop} />
            </UnthrottledTouchable>
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * Also the gap between the dots, which is why half of it is the right touch padding on each side.
 * Changing the gap alone would make the touch areas overlap or leave a dead strip.
 */
const DOT = scaleSize(8);
/** The touch areas of two dots meet in the middle between them. */
const dotHitSlop = {top: scaleSize(18), bottom: scaleSize(18), left: DOT / 2, right: DOT / 2};

const styles = StyleSheet.create({
  dots: {flexDirection: 'row', justifyContent: 'center', columnGap: DOT, marginTop: scaleSize(12)},
  dot: {width: DOT, height: DOT, borderRadius: DOT / 2, borderWidth: 1, borderColor: ColorPalette.fCBCBCB},
  currentDot: {borderColor: ColorPalette.f868686, backgroundColor: ColorPalette.f868686},
});

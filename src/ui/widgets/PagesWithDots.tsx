/** Pages that are swiped through sideways. The dots below them say which one it is, and lead to the others. */
import {useRef, useState, type ReactNode} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {QuickTouchable} from './quickTouch';
import {TouchMargin} from './TouchMargin';

type PagesWithDotsProps = {
  /** Of every page. */
  width: number;
  pages: readonly {title: string; content: ReactNode}[];
};

export function PagesWithDots({width, pages}: PagesWithDotsProps) {
  const strip = useRef<ScrollView>(null);
  const [reached, setReached] = useState(0);
  const shown = Math.min(reached, pages.length - 1);
  return (
    <View>
      <ScrollView
        ref={strip}
        horizontal
        pagingEnabled
        nestedScrollEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={({nativeEvent}) => setReached(Math.round(nativeEvent.contentOffset.x / width))}
        style={{width}}
      >
        {pages.map(({title, content}, index) => (
          <View key={title} style={{width}} aria-hidden={index !== shown}>
            {content}
          </View>
        ))}
      </ScrollView>
      {pages.length > 1 && (
        <View role="tablist" style={styles.dots}>
          {pages.map(({title}, index) => (
            <QuickTouchable
              key={title}
              accessibilityRole="tab"
              accessibilityLabel={title}
              aria-selected={index === shown}
              hitSlop={reach}
              onPress={() => strip.current?.scrollTo({x: index * width})}
              style={[styles.dot, index === shown && styles.shown]}
            >
              <TouchMargin {...reach} />
            </QuickTouchable>
          ))}
        </View>
      )}
    </View>
  );
}

const DOT = scaleSize(8);
/** As wide as the neighbours allow. */
const reach = {top: scaleSize(18), bottom: scaleSize(18), left: DOT / 2, right: DOT / 2};

const styles = StyleSheet.create({
  dots: {flexDirection: 'row', justifyContent: 'center', columnGap: DOT, marginTop: scaleSize(12)},
  dot: {width: DOT, height: DOT, borderRadius: DOT / 2, borderWidth: 1, borderColor: ColorPalette.fCBCBCB},
  shown: {borderColor: ColorPalette.f868686, backgroundColor: ColorPalette.f868686},
});

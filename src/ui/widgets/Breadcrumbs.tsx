import {useRef} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {withColonAndSpace} from '@/foundation/i18n/separators';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from './SubTouchableOpacity';

type Step = {id: string | number; name: string};

type BreadcrumbsProps<Place> = {
  /** Shown before the first step. */
  title?: string;
  path: readonly Place[];
  /** Highlights the parents instead of the last step, which is then disabled. */
  highlightsParents?: boolean;
  /** Gets the path down to the pressed step. */
  onPress: (path: Place[]) => void;
};

/** The path in a tree to the current position. A press on a step returns to it. */
export function Breadcrumbs<Place extends Step>({
  title,
  path,
  highlightsParents = false,
  onPress,
}: BreadcrumbsProps<Place>) {
  const scroll = useRef<ScrollView>(null);
  return (
    <ScrollView
      ref={scroll}
      horizontal
      showsHorizontalScrollIndicator={false}
      // Shows the end of a path that is too long for the screen.
      onContentSizeChange={() => scroll.current?.scrollToEnd()}
      style={styles.bar}
      contentContainerStyle={styles.content}
    >
      {title && (
        <SubText t14 color={ColorPalette.f686666}>
          {withColonAndSpace(title)}
        </SubText>
      )}
      {path.map((step, index) => {
        const isLast = index === path.length - 1;
        return (
          <View key={step.id} style={styles.crumb}>
            <SubTouchableOpacity
              acceptsQuickRetry
              disabled={isLast && highlightsParents}
              style={styles.touch}
              onPress={() => onPress(path.slice(0, index + 1))}
            >
              <SubText
                t14
                numberOfLines={1}
                color={isLast !== highlightsParents ? ThemePalette.themeColor : ColorPalette.f686666}
                style={styles.text}
              >
                {step.name}
              </SubText>
            </SubTouchableOpacity>
            {!isLast && <Icon name="arrow-into" size={scaleSize(16)} color={ColorPalette.f686666} />}
          </View>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  bar: {flexGrow: 0, flexShrink: 0, height: scaleSize(48), backgroundColor: ColorPalette.white},
  content: {alignItems: 'center', paddingHorizontal: scaleSize(16)},
  crumb: {flexDirection: 'row', alignItems: 'center'},
  touch: {height: scaleSize(48), justifyContent: 'center'},
  text: {maxWidth: scaleSize(120)},
});

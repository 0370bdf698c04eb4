import {ScrollView, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {getAccessibilityLabel} from '@/foundation/i18n/accessibilityLabel';
import {ColorPalette} from '@/theme/palette';
import {scaleSize, setFontSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {getHitSlop, HitSlopArea} from '@/ui/widgets/HitSlopArea';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import type {ChartHighlightContent, PopupSide} from './highlightContent';

type ChartHighlightPopupProps = {
  position: PopupSide;
  chartData: ChartHighlightContent;
  onClosePress: () => void;
  customStyle?: StyleProp<ViewStyle>;
};

/** A popup over a chart with the values of the highlighted point. */
export function ChartHighlightPopup({
  position,
  chartData,
  onClosePress,
  customStyle,
}: ChartHighlightPopupProps) {
  return (
    <View style={[styles.popup, styles[position], customStyle]}>
      <ScrollView contentContainerStyle={styles.content}>
        <SubText t12 color={ColorPalette.white} shouldShowPlaceholder style={styles.date}>
          {chartData.date}
        </SubText>
        {/* A single text for all lines renders faster. It changes with each point that the finger passes. */}
        <SubText t10 color={ColorPalette.white} style={styles.lines}>
          {chartData.list.map(({title, value}) => `${title} ${value}`).join('\n')}
        </SubText>
      </ScrollView>
      <SubTouchableOpacity
        accessibilityLabel={getAccessibilityLabel('close')}
        hitSlop={hitSlop}
        onPress={onClosePress}
        style={styles.close}
      >
        <HitSlopArea {...hitSlop} />
        <Icon name="remove" size={CLOSE_SIZE} color={ColorPalette.white} />
      </SubTouchableOpacity>
    </View>
  );
}

const CLOSE_SIZE = scaleSize(16);
const hitSlop = getHitSlop(CLOSE_SIZE);

const styles = StyleSheet.create({
  popup: {
    position: 'absolute',
    zIndex: 99,
    top: scaleSize(10),
    width: scaleSize(150),
    maxHeight: scaleSize(200),
    borderRadius: radius.small,
    backgroundColor: '#00000080',
  },
  // Keep the popup inside the chart: Android ignores presses on the close button if it is outside its parent view.
  left: {left: 0},
  right: {right: 0},
  content: {padding: spacing.s8, rowGap: scaleSize(2)},
  date: {marginRight: spacing.s16},
  lines: {lineHeight: setFontSize(14)},
  close: {position: 'absolute', top: scaleSize(4), right: scaleSize(4)},
});

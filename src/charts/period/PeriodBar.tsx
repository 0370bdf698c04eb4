import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {spoken} from '@/foundation/i18n/spoken';
import {scaleSize} from '@/theme/screen';
import {touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText, type SubTextProps} from '@/ui/text/SubText';
import {QuickTouchable} from '@/ui/widgets/quickTouch';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {TouchMargin} from '@/ui/widgets/TouchMargin';
import {usePeriodBar, type PeriodBarProps} from './usePeriodBar';

export type PeriodBarLook = {
  tabs: StyleProp<ViewStyle>;
  shownTab: ViewStyle;
  text: SubTextProps;
  shownText: SubTextProps;
  dateRow: ViewStyle;
  /** The style of the children, which are shown next to the date. */
  beside?: ViewStyle;
};

/**
 * Tabs for the period of a chart, and its date between two arrows. `ChartDateBar` and `PeriodPicker` use it with
 * different styles.
 */
export function PeriodBar({look, ...props}: PeriodBarProps & {look: PeriodBarLook}) {
  const {tabs, label, goBack, goOn, pickDate} = usePeriodBar(props);
  return (
    <View style={props.style}>
      {tabs.length > 0 && (
        <View accessibilityRole="tablist" style={[styles.row, look.tabs]}>
          {tabs.map(({period, title, isShown, onPress}) => (
            <SubTouchableOpacity
              key={period}
              isSteady
              accessibilityRole="tab"
              aria-selected={isShown}
              hitSlop={tabHitSlop}
              onPress={onPress}
              style={[styles.tab, isShown && look.shownTab]}
            >
              <TouchMargin {...tabHitSlop} />
              <SubText numberOfLines={1} {...(isShown ? look.shownText : look.text)}>
                {title}
              </SubText>
            </SubTouchableOpacity>
          ))}
        </View>
      )}
      <View style={[styles.row, look.dateRow]}>
        <View style={styles.date}>
          <Arrow label={spoken('previous')} onPress={goBack} />
          <SubTouchableOpacity disabled={!pickDate} onPress={pickDate} style={styles.label}>
            <SubText t14 numberOfLines={1}>
              {label}
            </SubText>
          </SubTouchableOpacity>
          <Arrow label={spoken('next')} onPress={goOn} style={styles.forward} />
        </View>
        {props.children && <View style={[styles.beside, look.beside]}>{props.children}</View>}
      </View>
    </View>
  );
}

type ArrowProps = {label: string; onPress: (() => void) | undefined; style?: ViewStyle};

const Arrow = ({label, onPress, style}: ArrowProps) => (
  <QuickTouchable
    accessibilityRole="button"
    accessibilityLabel={label}
    disabled={!onPress}
    onPress={onPress}
    style={[styles.arrow, !onPress && styles.disabled]}
  >
    <Icon name="back" size={scaleSize(20)} style={style} />
  </QuickTouchable>
);

/**
 * The tabs are too low for a finger. Extend their touch area mostly upwards, because the arrows are just below them.
 */
const tabHitSlop = {top: touchTarget - scaleSize(28) - scaleSize(6), bottom: scaleSize(6)};

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center'},
  tab: {flex: 1, height: '100%', alignItems: 'center', justifyContent: 'center', paddingHorizontal: 2},
  date: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    // Enough for a full date between the arrows.
    minWidth: 2 * touchTarget + scaleSize(84),
  },
  beside: {flex: 1, alignItems: 'center'},
  arrow: {width: touchTarget, height: touchTarget, alignItems: 'center', justifyContent: 'center'},
  forward: {transform: [{rotate: '180deg'}]},
  disabled: {opacity: 0.5},
  label: {flexShrink: 1, height: touchTarget, justifyContent: 'center'},
});

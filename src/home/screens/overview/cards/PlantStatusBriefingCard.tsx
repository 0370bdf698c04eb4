/*
 * Renders the total number of plants as a row, and the other counts as a grid of tiles below it.
 * The tiles come from plantCountItems, whose status serves both as the key into the counts and as
 * the argument of the press handler. The caller decides what a press does, and the card passes on
 * just the name of the count.
 */
import {StyleSheet, View} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import type {PlantStatusBriefing} from '@/store/slices/home';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SettingItem} from '@/ui/widgets/SettingItem';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {type PlantCountItem, plantCountItems, type PlantCountName} from './plantCounts';

type PlantStatusBriefingCardProps = {
  /**
   * Undefined before the counts are loaded. The card then falls back to an empty object, so each
   * count reads "--", while a real 0 reads "0".
   */
  counts?: PlantStatusBriefing;
  /**
   * The overview passes this handler. The edit page leaves it out, because its cards are only
   * previews.
   */
  onStatusPress?: (status: PlantCountName) => void;
};

/** A missing count is shown as "--", not as 0. */
const getCountText = (count: number | null | undefined) => String(count ?? Constant.NO_DATA_SHOW);

/**
 * Shows the number of all plants, and of those with alerts or connection problems. Without `onStatusPress` the
 * numbers cannot be pressed.
 */
export const PlantStatusBriefingCard = ({counts = {}, onStatusPress}: PlantStatusBriefingCardProps) => (
  <>
    <SettingItem
      leftTitle={i18nt('overviewHead_298_1_0')}
      leftTitleStyle={styles.heading}
      rightValue={getCountText(counts.total)}
      rightValueStyle={styles.total}
      isShowArrow={onStatusPress !== undefined}
      bgColor={ColorPalette.transparent}
      onPress={onStatusPress && (() => onStatusPress('total'))}
    />
    <View style={styles.panel}>
      {plantCountItems.map(item => (
        <StatusCount
          key={item.status}
          {...item}
          count={getCountText(counts[item.status])}
          onPress={onStatusPress && (() => onStatusPress(item.status))}
        />
      ))}
    </View>
  </>
);

/**
 * The count is already text here, so a tile does not have to tell a missing count from 0.
 */
type StatusCountProps = PlantCountItem & {count: string; onPress?: () => void};

/**
 * Appending 26 to a colour such as #FB9C2B gives #FB9C2B26, the same colour at about 15% opacity.
 * This works just for colours written as # and six digits.
 */
const StatusCount = ({title, icon, iconColor, color, count, onPress}: StatusCountProps) => (
  <SubTouchableOpacity disabled={!onPress} onPress={onPress} style={styles.item}>
    <View style={[styles.badge, {backgroundColor: `${color}26`}]}>
      <Icon name={icon} size={scaleSize(16)} color={iconColor} />
    </View>
    <View style={styles.texts}>
      <SubText t12 numberOfLines={2} color={ColorPalette.textContentColor}>
        {i18nt(title)}
      </SubText>
      <SubText t20 bold color={color}>
        {count}
      </SubText>
    </View>
  </SubTouchableOpacity>
);

const BADGE_SIZE = scaleSize(28);

/**
 * At half the width, two tiles fit in a row, so four tiles make two rows. A column gap or margin
 * between them would exceed the full width and wrap each tile onto its own row.
 */
const styles = StyleSheet.create({
  heading: {fontWeight: 'bold'},
  total: {fontWeight: 'bold', color: ThemePalette.themeColor},
  panel: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    marginHorizontal: spacing.s12,
    marginBottom: spacing.s12,
    borderRadius: radius.card,
    backgroundColor: ColorPalette.fF8F8FA,
  },
  item: {
    width: '50%',
    minHeight: scaleSize(71),
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s8,
    paddingHorizontal: spacing.s8,
    paddingVertical: spacing.s8,
  },
  badge: {
    width: BADGE_SIZE,
    height: BADGE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BADGE_SIZE / 2,
  },
  texts: {flex: 1},
});

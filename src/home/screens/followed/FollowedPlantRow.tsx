/*
 * Draws a plant with its name, two statuses and image as a list row. A touch surface under the
 * content opens the plant, and the star is a separate button above it. The account type in the
 * store decides which of the plant's two alert fields counts. Both status codes are looked up in
 * the enum lists, and `LabelledStatus` renders the item found or a fallback.
 */
import {StyleSheet, View} from 'react-native';
import type {MessageKey} from '@/catalogue';
import {parsePlantDefaultCover} from '@/domain/plants/plantCovers';
import {getPlantDisplayName} from '@/domain/plants/plantNames';
import type {PlantSearchItem} from '@/domain/plants/plantService';
import {Constant} from '@/foundation/config/constant';
import {
  getPlantAlertStatusList,
  getPlantCommStatusList,
  PlantAlertStatusType,
  type PlantStatusItem,
} from '@/foundation/enums';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {findItem} from '@/foundation/enums/items';
import {i18nt} from '@/foundation/i18n/i18n';
import {withColonAndSpace} from '@/foundation/i18n/separators';
import {getPlantAccessibilityLabel} from '@/home/screens/getPlantAccessibilityLabel';
import {useAppSelector} from '@/store/hooks';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {Icon, type IconName} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {IconButton} from '@/ui/widgets/IconButton';
import {SubImage} from '@/ui/widgets/SubImage';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type FollowedPlantProps = {
  plant: NonNullable<PlantSearchItem['station']>;
  onPress: () => void;
  /**
   * The row itself changes nothing on this press. It stays in the list until the caller removes
   * the plant.
   */
  onUnfollow: () => void;
};

/**
 * A list row for a followed plant, with its connection status, alert status and image. A press on the star unfollows
 * the plant.
 */
export function FollowedPlantRow({plant, onPress, onUnfollow}: FollowedPlantProps) {
  const {name, type, stationImage, networkStatus, businessWarningStatus, consumerWarningStatus} = plant;
  // The check runs inside the selector, so a store update re-renders the row only if the result
  // differs, not on every change of `permissionInfo`.
  const isBusiness = useAppSelector(({permissionInfo}) => checkAccountIsBusiness(permissionInfo.accountType));
  // The visible status and the accessibility label both use this value, so they refer to the same
  // alert.
  const alertStatus = isBusiness ? businessWarningStatus : consumerWarningStatus;
  // Also ends the label of the star button, so that a screen reader can tell the stars of several
  // rows apart.
  const shownName = getPlantDisplayName(name);
  return (
    <View style={styles.row}>
      <SubTouchableOpacity
        accessibilityLabel={getPlantAccessibilityLabel({name, networkStatus, warningStatus: alertStatus})}
        onPress={onPress}
        style={styles.surface}
      />
      <View aria-hidden style={styles.about}>
        <SubText t15 bold numberOfLines={1}>
          {shownName}
        </SubText>
        <View style={styles.states}>
          <LabelledStatus
            label="plant_detail133"
            status={findItem(getPlantCommStatusList(), networkStatus)}
          />
          <LabelledStatus
            label="dayPowerRankHead_290_1_2"
            status={findItem(getPlantAlertStatusList(), alertStatus)}
            defaultTitle={PlantAlertStatusType.NORMAL.title}
          />
        </View>
      </View>
      <View>
        <SubImage
          source={{uri: stationImage}}
          defaultSource={parsePlantDefaultCover(type)}
          style={styles.cover}
        />
        <IconButton
          icon="followed"
          label={`${withColonAndSpace(i18nt('PlantFilter_330_1_20'))}${shownName}`}
          iconProps={{size: scaleSize(16), color: ColorPalette.plant_fllow_color}}
          containerStyle={styles.star}
          onPress={onUnfollow}
        />
      </View>
    </View>
  );
}

type LabelledStatusProps = {
  label: MessageKey;
  /**
   * Undefined if the plant's code matches no item of the enum list.
   */
  status: PlantStatusItem | undefined;
  /** Shown if the status is unknown. The default is "--". */
  defaultTitle?: MessageKey;
};

/**
 * The title of the status comes first, then `defaultTitle`, then the placeholder for missing data.
 * An alert code without a match therefore reads as normal, because the row passes that default,
 * while a connection code without a match shows the placeholder.
 */
const LabelledStatus = ({label, status, defaultTitle}: LabelledStatusProps) => (
  <View style={styles.state}>
    <SubText t11 numberOfLines={2} color={ColorPalette.f707487}>
      {i18nt(label)}
    </SubText>
    <View style={styles.status}>
      {status?.icon && <Icon name={status.icon as IconName} size={scaleSize(14)} color={status.iconColor} />}
      <SubText t12 numberOfLines={2} style={styles.title}>
        {getStatusTitle(status?.title ?? defaultTitle)}
      </SubText>
    </View>
  </View>
);

const getStatusTitle = (key: MessageKey | undefined) => (key ? i18nt(key) : Constant.NO_DATA_SHOW);

const IMAGE_SIZE = scaleSize(70);

/**
 * `surface` fills the row and is rendered first, so the other elements lie above it. `about` needs
 * `pointerEvents: 'none'` to let presses on the texts through to the surface, which is a sibling
 * and not a parent. The texts are hidden from screen readers because the label of the surface
 * already speaks for them.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    columnGap: spacing.s12,
    padding: spacing.s16,
    backgroundColor: ColorPalette.white,
  },
  surface: StyleSheet.absoluteFill,
  about: {flex: 1, rowGap: spacing.s8, pointerEvents: 'none'},
  states: {flexDirection: 'row', columnGap: spacing.s12},
  state: {flex: 1, rowGap: spacing.s4},
  status: {flexDirection: 'row', columnGap: spacing.s4},
  title: {flexShrink: 1},
  cover: {width: IMAGE_SIZE, height: IMAGE_SIZE, borderRadius: radius.small},
  star: {
    position: 'absolute',
    top: 0,
    right: 0,
    padding: spacing.s4,
    borderTopRightRadius: radius.small,
    borderBottomLeftRadius: radius.small,
    backgroundColor: ColorPalette.black40,
  },
});

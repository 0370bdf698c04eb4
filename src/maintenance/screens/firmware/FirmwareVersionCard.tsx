import {ActivityIndicator, ScrollView, StyleSheet, View} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import type {FirmwareVersion} from '@/maintenance/services/firmwareService';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Dialog} from '@/ui/dialogs/Dialog';
import {Icon} from '@/ui/icons/Icon';
import {RefreshFailedBar} from '@/ui/lists/RefreshFailedBar';
import {SubText} from '@/ui/text/SubText';
import {getVerticalHitSlop, HitSlopArea} from '@/ui/widgets/HitSlopArea';
import {SectionCard} from '@/ui/widgets/SectionCard';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type FirmwareVersionCardProps = {
  data?: readonly FirmwareVersion[];
  hasFailed: boolean;
  hasReloadFailed: boolean;
  reload: () => void;
};

/** The installed firmware versions of a device, next to each other. */
export function FirmwareVersionCard({data, hasFailed, hasReloadFailed, reload}: FirmwareVersionCardProps) {
  const title = i18nt('firmware_version_dialog_title');
  const hasVersions = data !== undefined && data.length > 0;
  return (
    <SectionCard>
      <View style={styles.head}>
        <SubText t15 bold accessibilityRole="header" style={styles.title}>
          {title}
        </SubText>
        {hasVersions && (
          <SubTouchableOpacity
            hitSlop={reach}
            onPress={() => Dialog.showBottomVersionInfoDialog({title, items: data})}
            style={styles.more}
          >
            <HitSlopArea {...reach} />
            <SubText t13 color={ColorPalette.f707487}>
              {i18nt('firmware_more')}
            </SubText>
            <Icon name="arrow-into" size={scaleSize(16)} color={ColorPalette.f707487} />
          </SubTouchableOpacity>
        )}
      </View>
      {hasReloadFailed && <RefreshFailedBar onPress={reload} />}
      {hasVersions ? (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.versions}>
          {data.map(({name, version}, index) => (
            <View key={index} style={styles.version}>
              <SubText t12 color={ColorPalette.f707487}>
                {name}
              </SubText>
              <SubText t15 bold>
                {version || Constant.NO_DATA_SHOW}
              </SubText>
            </View>
          ))}
        </ScrollView>
      ) : (
        <VersionsPlaceholder isLoading={!data && !hasFailed} onPress={hasFailed ? reload : undefined} />
      )}
    </SectionCard>
  );
}

/**
 * A spinner, a retry button or a message in place of the versions. It is as high as the versions, so that the page does
 * not move when they appear.
 */
function VersionsPlaceholder({isLoading, onPress}: {isLoading: boolean; onPress?: () => void}) {
  if (isLoading) return <ActivityIndicator color={ThemePalette.themeColor} style={styles.nothing} />;
  return (
    <SubTouchableOpacity disabled={!onPress} onPress={onPress} style={styles.nothing}>
      <Icon name={onPress ? 'refresh' : 'remind'} size={scaleSize(18)} color={ColorPalette.f92959C} />
      <SubText t13 color={ColorPalette.f707487} style={styles.title}>
        {i18nt(onPress ? 'HRefreshListView_88_1_1' : 'firmware_nothing')}
      </SubText>
    </SubTouchableOpacity>
  );
}

const LINK_HEIGHT = scaleSize(20);
const reach = getVerticalHitSlop(LINK_HEIGHT);

const styles = StyleSheet.create({
  head: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s12},
  title: {flexShrink: 1},
  more: {flexDirection: 'row', alignItems: 'center', minHeight: LINK_HEIGHT, marginLeft: 'auto'},
  versions: {columnGap: spacing.s32},
  version: {rowGap: spacing.s4},
  nothing: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s8, minHeight: scaleSize(40)},
});

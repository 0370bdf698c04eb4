/*
 * Loads one self-check result and shows the tables of its first device under a title with the
 * serial number and the time. A render passes the loading, failed and empty states in this order
 * before it reaches the tables, and the hooks stand above these early returns so that they run on
 * every render. Saving works on the view behind `picture`, which holds the title and the tables.
 */
import {useRef, useState} from 'react';
import {ActivityIndicator, ScrollView, StyleSheet, View} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {saveScreenshot} from '@/common/phone/saveScreenshot';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {REQUEST_SELF_CHECK_RESULT} from '@/maintenance/selfCheckActions';
import {formatCheckTime} from '@/maintenance/selfCheckTexts';
import type {SelfCheckRecord} from '@/maintenance/services/selfCheckService';
import type {DeviceId} from '@/store/records/deviceRecord';
import {useQuery} from '@/store/useQuery';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {EmptyView} from '@/ui/lists/EmptyView';
import {SubText} from '@/ui/text/SubText';
import {BottomBar, BottomBarButton} from './BottomBar';
import {SelfCheckResultTable} from './SelfCheckResultTable';

/**
 * `ItalyCheckPage` passes null as `deviceId`, so its requests name the result by `resultId` alone.
 */
type DetailParams = {resultId: SelfCheckRecord['id']; deviceId: DeviceId | null};

/** The result of a self-check, with a table for each tested limit. The user can save all tables as one image. */
export function ItalyCheckDetailPage({route: {params}}: ScreenProps<DetailParams>) {
  const {resultId, deviceId} = params;
  const {
    data: result,
    isLoading,
    hasFailed,
    reload,
  } = useQuery(REQUEST_SELF_CHECK_RESULT, {resultId, deviceId});
  // Points to the content of the scroll view, which has its full height even where it is scrolled
  // out of sight. `collapsable={false}` on that view keeps Android from optimizing away the native
  // view that the ref needs.
  const picture = useRef<View>(null);
  const [isSaving, setSaving] = useState(false);

  // Without a result, or with an empty `deviceDataList`, the fallback object gives an empty serial
  // number and no items, so the code below needs no further checks for undefined.
  const {deviceSn = '', itemDataList = []} = result?.deviceDataList[0] ?? {};
  if (isLoading) {
    return (
      <View style={[CommonStyles.container, CommonStyles.centeredView]}>
        <ActivityIndicator color={ThemePalette.refreshTintColor} />
      </View>
    );
  }
  // Must come before the check for an empty list. After a failure without data the list is empty
  // too, and the user would get no way to reload.
  if (hasFailed) return <EmptyView text={i18nt('HRefreshListView_88_1_1')} onPress={reload} />;
  if (itemDataList.length === 0) return <EmptyView />;

  const save = () => {
    setSaving(true);
    // If `isSaved` is false, no message appears. `finally` runs after success and failure alike,
    // so the button becomes usable again in both cases.
    saveScreenshot(picture, deviceSn)
      .then(
        isSaved => isSaved && showToast(i18nt('firmware_update_success')),
        (failure: unknown) => {
          console.warn('The image of a self-check result could not be saved.', failure);
          showToast(i18nt('firmware_update_fail'));
        },
      )
      .finally(() => setSaving(false));
  };

  // This element is rendered twice, once in the picture and once pinned above it. Both copies have
  // the same style, so before scrolling the pinned one exactly covers the other.
  const title = (
    <SubText t14 bold color={ColorPalette.white} style={styles.title}>
      {`${deviceSn}  ${formatCheckTime(result?.createTime)}`}
    </SubText>
  );
  return (
    <View style={CommonStyles.container}>
      <View style={styles.area}>
        <ScrollView bounces={false} overScrollMode="never">
          <View ref={picture} collapsable={false} style={styles.picture}>
            {title}
            {itemDataList.map((item, index) => (
              <SelfCheckResultTable key={index} item={item} />
            ))}
          </View>
        </ScrollView>
        {/* A copy of the title that stays visible while the tables scroll. It is not part of the saved image. */}
        <View aria-hidden style={styles.pinned}>
          {title}
        </View>
      </View>
      <BottomBar>
        <BottomBarButton title={i18nt('italy_check_detail_save')} isBusy={isSaving} onPress={save} />
      </BottomBar>
    </View>
  );
}

const styles = StyleSheet.create({
  area: {flex: 1},
  picture: {backgroundColor: ColorPalette.white},
  title: {
    paddingHorizontal: spacing.s16,
    paddingVertical: spacing.s12,
    textAlign: 'center',
    backgroundColor: ThemePalette.themeColor,
  },
  pinned: {position: 'absolute', top: 0, left: 0, right: 0},
});

/*
 * Shows three entries: one names the current environment and opens the list to change it, one
 * deletes stored flags, and one opens another page. The environment is loaded after the first
 * render, while the data centre comes from the store, so the first entry is redrawn when either
 * changes.
 */
import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {ThemedStatusBar} from '@/common/screens/ThemedStatusBar';
import {ApiEnvConfig} from '@/foundation/config/environments';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {getCurrentApiEnv} from '@/foundation/storage/dataCenter';
import {useAppSelector} from '@/store/hooks';
import {CommonStyles} from '@/theme/commonStyles';
import {Divider} from '@/ui/widgets/Divider';
import {SettingItem} from '@/ui/widgets/SettingItem';
import {clearCachedFlags} from './clearCachedFlags';
import {getEnvironmentLabel} from './getEnvironmentLabel';

/**
 * A page for testers: shows the environment, and resets one-time notices. Its texts are only in Chinese, the language
 * of the testers.
 */
export function DeveloperPage({navigation}: ScreenProps) {
  const dataCenterKey = useAppSelector(state => state.dataCenter.key);
  // Stays undefined while loading, after a failure, or if the environment cannot be changed; the
  // entry then shows the fallback text.
  const [environment, setEnvironment] = useState<string>();

  useEffect(() => {
    if (!ApiEnvConfig.IS_NEED_CHANGE_API) return;
    getCurrentApiEnv().then(
      current => setEnvironment(current?.title),
      (failure: unknown) => console.error('The current environment could not be loaded.', failure),
    );
  }, []);

  // The message appears only after all flags are gone. They are deleted one after another, so a
  // failure leaves the remaining ones in place and is only logged.
  const clear = () =>
    clearCachedFlags().then(
      () => showToast('清除成功'),
      (failure: unknown) => console.error('Some stored flags could not be deleted.', failure),
    );

  return (
    <View style={CommonStyles.container}>
      <ThemedStatusBar />
      <SettingItem
        leftTitle="当前API(登录页面也可切换)"
        rightValue={
          environment ? getEnvironmentLabel(environment, dataCenterKey) : i18nt('UnitUtils_409_1_2')
        }
        numberOfLines={2}
        leftItemStyle={styles.longTitle}
        onPress={() => navigation.push('ApiListPage')}
      />
      <Divider />
      <SettingItem
        leftTitle="清除缓存"
        rightValue="隐私政策、服务协议、监控设备类型、公告、数据中心等"
        numberOfLines={3}
        onPress={() => void clear()}
      />
      <Divider />
      <SettingItem leftTitle="意大利自检" onPress={() => navigateByMerge(navigation, 'ItalyCheckPage')} />
    </View>
  );
}

/**
 * Limits the title, so that the larger part of the row is left to the environment and data centre.
 */
const styles = StyleSheet.create({longTitle: {maxWidth: '45%'}});

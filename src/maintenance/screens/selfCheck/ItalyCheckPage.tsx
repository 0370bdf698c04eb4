import {useState} from 'react';
import {View} from 'react-native';
import {usePostBack} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import type {ListedDevice} from '@/domain/devices/listedDevice';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {START_SELF_CHECK} from '@/maintenance/selfCheckActions';
import {useSave} from '@/store/useSave';
import {CommonStyles} from '@/theme/commonStyles';
import {ScrollTabBar} from '@/ui/widgets/ScrollTabBar';
import {ItalyCheckRecordsTab} from './ItalyCheckRecordsTab';
import {ItalyCheckStartTab} from './ItalyCheckStartTab';
import {useSelfCheckRecords} from './useSelfCheckRecords';
import {useSelfCheckSupport} from './useSelfCheckSupport';

const tabs = ['italy_check_tab_start', 'italy_check_tab_record'] as const;
const START = 0;
const RECORDS = 1;

/**
 * The self-check of the grid protection that Italy requires. On the first tab the user selects devices and starts it,
 * the second one lists the results. `post` is a device that the user has just selected on another page.
 */
export function ItalyCheckPage({navigation, route}: ScreenProps<{post?: ListedDevice} | undefined>) {
  const [tab, setTab] = useState(START);
  const [devices, setDevices] = useState<ListedDevice[]>([]);
  // This state is kept in the page, because a tab loses its own state when the user opens the other tab.
  const deviceIds = devices.map(({deviceId}) => deviceId);
  const support = useSelfCheckSupport(deviceIds);
  const {save, isSaving} = useSave(START_SELF_CHECK);
  const records = useSelfCheckRecords();

  const remove = (device: ListedDevice) => setDevices(before => removeFrom(before, device));
  usePostBack(route, device => {
    // A device that is selected again moves to the end.
    setDevices(before => [...removeFrom(before, device), device]);
    // Return to the first tab. The second one may have opened in the meantime, because a self-check has started.
    setTab(START);
  });

  const openTab = (chosen: number) => {
    if (chosen === START && tab !== START) support.reload();
    setTab(chosen);
  };
  const ableIds = deviceIds.filter(support.canCheck);
  const start = () =>
    save({deviceIds: ableIds}, (isStarted, refusal) => {
      if (refusal) showToast(refusal);
      // Reload the list even after a failure, because the self-check may have started without a response.
      records.restart();
      if (isStarted) setTab(RECORDS);
      else support.reload();
    });

  return (
    <View style={CommonStyles.container}>
      <ScrollTabBar data={tabs.map(i18nt)} activeIndex={tab} onChange={openTab} showBoxDivider />
      {tab === START ? (
        <ItalyCheckStartTab
          devices={devices}
          support={support}
          onAdd={() => navigateByMerge(navigation, 'ItalyDeviceListPage')}
          onRemove={remove}
          canStart={ableIds.length > 0}
          isStarting={isSaving}
          onStart={start}
        />
      ) : (
        <ItalyCheckRecordsTab
          {...records}
          onOpen={({id}) =>
            navigateByMerge(navigation, 'ItalyCheckDetailPage', {resultId: id, deviceId: null})
          }
        />
      )}
    </View>
  );
}

const removeFrom = (devices: ListedDevice[], {deviceId}: ListedDevice) =>
  devices.filter(one => String(one.deviceId) !== String(deviceId));

/** The self-check of the grid protection, as Italy asks for it: starting it on one tab, what came of it on the other. */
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
import {useCheckRecords} from './useCheckRecords';
import {useSupport} from './useSupport';

const tabs = ['italy_check_tab_start', 'italy_check_tab_record'] as const;
const START = 0;
const RECORDS = 1;

/** `post` is a device that one of the pages above has chosen. */
export function ItalyCheckPage({navigation, route}: ScreenProps<{post?: ListedDevice} | undefined>) {
  const [tab, setTab] = useState(START);
  const [devices, setDevices] = useState<ListedDevice[]>([]);
  // All of this outlives the tab that shows it.
  const deviceIds = devices.map(({deviceId}) => deviceId);
  const support = useSupport(deviceIds);
  const {save, isSaving} = useSave(START_SELF_CHECK);
  const records = useCheckRecords();

  const remove = (device: ListedDevice) => setDevices(before => without(before, device));
  usePostBack(route, device => {
    // One that is chosen again moves to the end.
    setDevices(before => [...without(before, device), device]);
    // The records can have come into sight meanwhile, with a check that was on its way.
    setTab(START);
  });

  const open = (chosen: number) => {
    if (chosen === START && tab !== START) support.askAgain();
    setTab(chosen);
  };
  const ableIds = deviceIds.filter(support.isAble);
  const start = () =>
    save({deviceIds: ableIds}, (isStarted, refusal) => {
      if (refusal) showToast(refusal);
      // Also after a failure: the answer alone may have been lost.
      records.beginAnew();
      if (isStarted) setTab(RECORDS);
      else support.askAgain();
    });

  return (
    <View style={CommonStyles.container}>
      <ScrollTabBar data={tabs.map(i18nt)} activeIndex={tab} onChange={open} showBoxDivider />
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

const without = (devices: ListedDevice[], {deviceId}: ListedDevice) =>
  devices.filter(one => String(one.deviceId) !== String(deviceId));

import {useState} from 'react';
import type {Navigation} from '@/common/navigation/rootStack';
import {getAlertStatusTabList, getAlertStatusTabTitleList} from '@/domain/alerts/alertLevelsAndStatuses';
import {AlertList} from '@/domain/alerts/AlertList';
import type {AlertRecord} from '@/domain/alerts/alertService';
import {useOpenAlert} from '@/domain/alerts/useOpenAlert';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {AlarmModuleType, AlarmStatusType} from '@/foundation/enums';
import {REQUEST_DEVICE_ALERT_LIST} from '@/store/actionTypes';
import type {DeviceId} from '@/store/records/deviceRecord';
import {useAppSelector} from '@/store/hooks';
import {useRequest} from '@/store/useRequest';
import {usePagedList} from '@/ui/lists/usePagedList';
import {AlarmStatusRadioBar} from './AlarmStatusRadioBar';

type DeviceAlarmTabProps = {
  navigation: Navigation;
  deviceId: DeviceId;
  /** The time zone of the device. Missing until the device is loaded. */
  zone?: string | null;
};

const statuses = getAlertStatusTabList();

/** A tab with the alerts of a device. The user can select all alerts, the active ones or the resolved ones. */
export function DeviceAlarmTab({navigation, deviceId, zone}: DeviceAlarmTabProps) {
  const request = useRequest();
  const organisationZone = useAppSelector(state => state.mine.organization.timezone);
  const timeZone = zone || organisationZone || undefined;
  const openAlert = useOpenAlert(navigation, {from: AlarmModuleType.DEVICE, zone: timeZone});
  const [index, setIndex] = useState(statuses.indexOf(AlarmStatusType.ING));
  const {key: status} = statuses[index] ?? AlarmStatusType.ING;

  const list = usePagedList<AlertRecord>({
    pageSize: ApiConfig.DEFAULT_LIST_PAGE_SIZE,
    queryKey: status,
    keepsPreviousRows: true,
    identify: ({id}) => id,
    load: (page, onResult) => {
      // The service returns `NO_DEVICE_EXISTS` for a device that has never been switched on. Such a device has no
      // alerts.
      let isUnknown = false;
      const errorHandler = (httpStatus: number, code?: string) =>
        (isUnknown = httpStatus === 412 && code === 'NO_DEVICE_EXISTS');
      request(REQUEST_DEVICE_ALERT_LIST, {deviceId, timeZone, status, page, errorHandler}, (ok, alerts) => {
        if (isUnknown) onResult({rows: []});
        else onResult(ok && alerts ? {...alerts, rows: alerts.data} : undefined);
      });
    },
  });
  return (
    <>
      <AlarmStatusRadioBar
        itemTitles={getAlertStatusTabTitleList()}
        selectIndex={index}
        setSelectIndex={setIndex}
      />
      <AlertList
        {...list}
        zone={timeZone}
        showsDeviceAndPlant={false}
        onPressAlert={alert => openAlert({...alert, deviceId: alert.deviceId ?? deviceId})}
      />
    </>
  );
}

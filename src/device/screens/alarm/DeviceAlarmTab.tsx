/** The alerts of one device: those that go on, those that are over, or all. */
import {useState} from 'react';
import type {Navigation} from '@/common/navigation/rootStack';
import {getAlertStatusTabList, getAlertStatusTabTitleList} from '@/domain/alerts/alertKinds';
import {AlertList} from '@/domain/alerts/AlertList';
import type {AlertRecord} from '@/domain/alerts/alertService';
import {useOpenAlert} from '@/domain/alerts/useOpenAlert';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {AlarmModuleType, AlarmStatusType} from '@/foundation/enums';
import {REQUEST_DEVICE_ALERT_LIST} from '@/store/actionTypes';
import type {DeviceId} from '@/store/records/deviceRecord';
import {useAppSelector} from '@/store/hooks';
import {useAsk} from '@/store/useAsk';
import {usePagedList} from '@/ui/lists/usePagedList';
import {AlarmStatusRadioBar} from './AlarmStatusRadioBar';

type DeviceAlarmTabProps = {
  navigation: Navigation;
  deviceId: DeviceId;
  /** Of the device, once it is known. */
  zone?: string | null;
};

const statuses = getAlertStatusTabList();

export function DeviceAlarmTab({navigation, deviceId, zone}: DeviceAlarmTabProps) {
  const ask = useAsk();
  const organisationZone = useAppSelector(state => state.mine.organization.timezone);
  const timeZone = zone || organisationZone || undefined;
  const openAlert = useOpenAlert(navigation, {from: AlarmModuleType.DEVICE, zone: timeZone});
  const [index, setIndex] = useState(statuses.indexOf(AlarmStatusType.ING));
  const {key: status} = statuses[index] ?? AlarmStatusType.ING;

  const list = usePagedList<AlertRecord>({
    pageSize: ApiConfig.DEFAULT_LIST_PAGE_SIZE,
    question: status,
    keepsRows: true,
    identify: ({id}) => id,
    load: (page, answer) => {
      // A device that has never been switched on is unknown to the alerts, and has none.
      let isUnknown = false;
      const errorHandler = (httpStatus: number, code?: string) =>
        (isUnknown = httpStatus === 412 && code === 'NO_DEVICE_EXISTS');
      ask(REQUEST_DEVICE_ALERT_LIST, {deviceId, timeZone, status, page, errorHandler}, (ok, alerts) => {
        if (isUnknown) answer({rows: []});
        else answer(ok && alerts ? {...alerts, rows: alerts.data} : undefined);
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
        isPlaceShown={false}
        onPressAlert={alert => openAlert({...alert, deviceId: alert.deviceId ?? deviceId})}
      />
    </>
  );
}

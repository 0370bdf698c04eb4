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
import type {DeviceId} from '@/store/deviceRecord';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {usePagedList} from '@/ui/lists/usePagedList';
import {AlarmStatusRadioBar} from './AlarmStatusRadioBar';

type DeviceAlarmTabProps = {
  navigation: Navigation;
  deviceId: DeviceId;
  /** Of the device, once it is known. */
  zone?: string | null;
};

const statuses = getAlertStatusTabList();

/** A device that has never been switched on is unknown to the alerts, and has none. */
const isUnknownDevice = (httpStatus: number, code: unknown) =>
  httpStatus === 412 && code === 'NO_DEVICE_EXISTS';

export function DeviceAlarmTab({navigation, deviceId, zone}: DeviceAlarmTabProps) {
  const dispatch = useAppDispatch();
  const organisationZone = useAppSelector(state => state.mine.organization.timezone);
  const timeZone = zone || organisationZone || undefined;
  const openAlert = useOpenAlert(navigation, {from: AlarmModuleType.DEVICE, zone: timeZone});
  const [index, setIndex] = useState(statuses.indexOf(AlarmStatusType.ING));
  const {key: status} = statuses[index] ?? AlarmStatusType.ING;

  const list = usePagedList<AlertRecord>({
    pageSize: ApiConfig.DEFAULT_LIST_PAGE_SIZE,
    question: status,
    identify: ({id}) => id,
    load: (page, answer) =>
      dispatch({
        type: REQUEST_DEVICE_ALERT_LIST,
        payload: {
          deviceId,
          timeZone,
          status,
          page,
          errorHandler: isUnknownDevice,
          goNextCallback: (ok, alerts) =>
            answer(ok && alerts ? {rows: alerts.data, total: alerts.total} : undefined),
        },
      }),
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
        question={status}
        zone={timeZone}
        isPlaceShown={false}
        onPressAlert={alert => openAlert({...alert, deviceId: alert.deviceId ?? deviceId})}
      />
    </>
  );
}

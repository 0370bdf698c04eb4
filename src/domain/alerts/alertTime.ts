/** Since when an alert goes on, or how long it went on, as its row says it. */
import {Constant} from '@/foundation/config/constant';
import {AlarmStatusType} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {timeInZone} from '@/foundation/units/dateTime';
import {parseAlertStatus} from './alertKinds';
import type {AlertRecord} from './alertService';

type TimedAlert = Pick<AlertRecord, 'alertTime' | 'endTime' | 'status' | 'timezone'>;

/** `zone` is that of the organisation or the device. Without any, the phone's own clocks count. */
export function alertTimeText({alertTime, endTime, status, timezone}: TimedAlert, zone?: string | null) {
  if (!alertTime) return Constant.NO_DATA_SHOW;
  const clocks = timezone || zone || Intl.DateTimeFormat().resolvedOptions().timeZone;
  const shown = (time: AlertRecord['endTime']) => timeInZone(time, clocks, Constant.DATE_FOMRATER.ALERT_TIME);
  switch (parseAlertStatus(status)) {
    case AlarmStatusType.ING:
      return `${i18nt('alert_start_time')} ${shown(alertTime)}`;
    case AlarmStatusType.RESTORED:
      return `${shown(alertTime)} - ${shown(endTime)}`;
    default:
      return shown(alertTime);
  }
}

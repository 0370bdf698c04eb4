import {Constant} from '@/foundation/config/constant';
import {AlarmStatusType} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {formatInZone} from '@/foundation/units/dateTime';
import {parseAlertStatus} from './alertLevelsAndStatuses';
import type {AlertRecord} from './alertService';

type TimedAlert = Pick<AlertRecord, 'alertTime' | 'endTime' | 'status' | 'timezone'>;

/**
 * Returns the start time of an active alert, or the start and end time of a past one. `zone` is used for alerts without
 * their own time zone, and the time zone of the phone if `zone` is missing, too.
 */
export function formatAlertTime({alertTime, endTime, status, timezone}: TimedAlert, zone?: string | null) {
  if (!alertTime) return Constant.NO_DATA_SHOW;
  const shownZone = timezone || zone || Intl.DateTimeFormat().resolvedOptions().timeZone;
  const format = (time: AlertRecord['endTime']) =>
    formatInZone(time, shownZone, Constant.DATE_FOMRATER.ALERT_TIME);
  switch (parseAlertStatus(status)) {
    case AlarmStatusType.ING:
      return `${i18nt('alert_start_time')} ${format(alertTime)}`;
    case AlarmStatusType.RESTORED:
      return `${format(alertTime)} - ${format(endTime)}`;
    default:
      return format(alertTime);
  }
}

import {REQUEST_TIMEZONE_LIST} from '@/store/actionTypes';
import {type ServiceListPageProps, ServiceListPicker} from './ServiceListPicker';

/** Lets the user select the time zone of a plant. */
export const TimezoneListPage = (screen: ServiceListPageProps) => (
  <ServiceListPicker {...screen} list="timezoneList" requestType={REQUEST_TIMEZONE_LIST} />
);

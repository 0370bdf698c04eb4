import {REQUEST_TIMEZONE_LIST} from '@/store/actionTypes';
import {DictionaryPicker, type DictionaryPickerScreen} from './DictionaryPicker';

/** Lets the user select the time zone of a plant. */
export const TimezoneListPage = (screen: DictionaryPickerScreen) => (
  <DictionaryPicker {...screen} list="timezoneList" requestType={REQUEST_TIMEZONE_LIST} />
);

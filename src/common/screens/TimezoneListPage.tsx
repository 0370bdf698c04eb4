/** Chooses the time zone of a plant. */
import {REQUEST_TIMEZONE_LIST} from '@/store/actionTypes';
import {DictionaryPicker, type DictionaryPickerScreen} from './DictionaryPicker';

export const TimezoneListPage = (screen: DictionaryPickerScreen) => (
  <DictionaryPicker {...screen} list="timezoneList" requestType={REQUEST_TIMEZONE_LIST} />
);

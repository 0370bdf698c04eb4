import {REQUEST_CURRENCY_LIST} from '@/store/actionTypes';
import {DictionaryPicker, type DictionaryPickerScreen} from './DictionaryPicker';

/** Lets the user select the currency of a plant. */
export const CurrencyListPage = (screen: DictionaryPickerScreen) => (
  <DictionaryPicker {...screen} list="currencyList" requestType={REQUEST_CURRENCY_LIST} hasLastSeparator />
);

/** Chooses the currency that a plant earns in. */
import {REQUEST_CURRENCY_LIST} from '@/store/actionTypes';
import {DictionaryPicker, type DictionaryPickerScreen} from './DictionaryPicker';

export const CurrencyListPage = (screen: DictionaryPickerScreen) => (
  <DictionaryPicker {...screen} list="currencyList" requestType={REQUEST_CURRENCY_LIST} hasClosingLine />
);

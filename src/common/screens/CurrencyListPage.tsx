import {REQUEST_CURRENCY_LIST} from '@/store/actionTypes';
import {type ServiceListPageProps, ServiceListPicker} from './ServiceListPicker';

/** Lets the user select the currency of a plant. */
export const CurrencyListPage = (screen: ServiceListPageProps) => (
  <ServiceListPicker {...screen} list="currencyList" requestType={REQUEST_CURRENCY_LIST} hasLastSeparator />
);

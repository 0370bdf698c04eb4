/** Where nobody can tell the country, only who has chosen the Chinese data centre is taken to be in China. */
import {DataCenter} from '@/foundation/config/dataCenters';
import {getDefaultBusinessAreaCode} from '@/foundation/location/locality';
import type {RootState} from '@/store/rootReducer';

export const hasChosenChina = ({dataCenter}: RootState): boolean =>
  dataCenter.userArea?.key === DataCenter.CHINA.key;

export const usualCountry = (state: RootState) =>
  hasChosenChina(state) ? getDefaultBusinessAreaCode() : undefined;

import {DataCenter} from '@/foundation/config/dataCenters';
import {getDefaultBusinessAreaCode} from '@/foundation/location/locality';
import type {RootState} from '@/store/rootReducer';

/** Returns true if the user has selected the Chinese data centre. */
export const isChineseDataCenterSelected = ({dataCenter}: RootState): boolean =>
  dataCenter.userArea?.key === DataCenter.CHINA.key;

/**
 * Returns the country to use if the detection fails: China for users of the Chinese data centre, otherwise undefined.
 */
export const getDefaultCountry = (state: RootState) =>
  isChineseDataCenterSelected(state) ? getDefaultBusinessAreaCode() : undefined;

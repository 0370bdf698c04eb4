import {initialAreas} from '@/account/screens/area/initialAreas';
import {DataCenter} from '@/foundation/config/dataCenters';
import {isRegionInChinaByCode} from '@/foundation/location/locality';
import {EFFECT_UPDATE_DATA_CENTER} from '@/store/actionTypes';

/** Creates the action that selects the data centre of a country for all further requests. */
export function selectDataCenterOfCountry(countryCode: string) {
  const {key} = isRegionInChinaByCode(countryCode) ? DataCenter.CHINA : DataCenter.OVERSEA;
  const userArea = {...initialAreas.find(area => area.key === key), children: []};
  return {type: EFFECT_UPDATE_DATA_CENTER, payload: {key, userArea}} as const;
}

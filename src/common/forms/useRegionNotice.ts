/** Where the service may not take plants or organisations yet, the user hears it at once; it refuses them later. */
import {useEffect} from 'react';
import type {MessageKey} from '@/catalogue';
import {showToastLong} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import {checkIsSupportRegionByDataCenter} from '@/foundation/location/locality';
import {useAppSelector} from '@/store/hooks';

type Area = Partial<AreaInfo>;

export function useRegionNotice(region: Area | readonly Area[] | null | undefined, notice: MessageKey) {
  const dataCentre = useAppSelector(state => state.dataCenter.key);
  useEffect(() => {
    const areas = [region ?? []].flat();
    if (areas[0]?.id && !checkIsSupportRegionByDataCenter(dataCentre, areas)) showToastLong(i18nt(notice));
  }, [region, dataCentre, notice]);
}

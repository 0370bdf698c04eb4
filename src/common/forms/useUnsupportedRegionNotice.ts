import {useEffect} from 'react';
import type {MessageKey} from '@/catalogue';
import {showToastLong} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import {checkIsSupportRegionByDataCenter} from '@/foundation/location/locality';
import {useAppSelector} from '@/store/hooks';

type Area = Partial<AreaInfo>;

/**
 * Shows a message immediately if the data centre does not support the selected region. The service itself would refuse
 * it only when the user saves the form.
 */
export function useUnsupportedRegionNotice(
  region: Area | readonly Area[] | null | undefined,
  notice: MessageKey,
) {
  const dataCentre = useAppSelector(state => state.dataCenter.key);
  useEffect(() => {
    const areas = [region ?? []].flat();
    if (areas[0]?.id && !checkIsSupportRegionByDataCenter(dataCentre, areas)) showToastLong(i18nt(notice));
  }, [region, dataCentre, notice]);
}

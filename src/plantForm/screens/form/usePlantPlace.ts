/**
 * Where the plant stands. A new one is taken to stand where the phone is: at its position, else in the country of its
 * network address. Whatever is found late changes nothing that people have chosen meanwhile.
 */
import {useEffect, useEffectEvent} from 'react';
import {checkAndRequestPermissionForLocation} from '@/common/phone/permissions';
import {fromCountryDown} from '@/domain/plants/plantRegion';
import {Constant} from '@/foundation/config/constant';
import {showToastLong} from '@/foundation/feedback/toast';
import {silently} from '@/foundation/http/silently';
import {i18nt} from '@/foundation/i18n/i18n';
import type {Country} from '@/foundation/location/areaInfo';
import {checkIsSupportRegionByDataCenter} from '@/foundation/location/locality';
import {hasPosition} from '@/foundation/location/position';
import {moneyAndClocksOf, type PlantFormValues} from '@/plantForm/model/plantFormValues';
import {REQUEST_LOCATION, REQUEST_LOCATION_REGION_4_IP, REQUEST_REGION_BY_LATLON} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import {useAsk} from '@/store/useAsk';
import type {PlantForm} from './usePlantForm';

type Location = NonNullable<PlantFormValues['location']>;

const isPlaced = ({location, region}: PlantFormValues) => Boolean(location || region?.length);

const isSamePoint = (one: Location, other: Location | undefined) =>
  Number(one.latitude) === Number(other?.latitude) && Number(one.longitude) === Number(other?.longitude);

export function usePlantPlace({values, setValues}: PlantForm, isNew: boolean) {
  const ask = useAsk();
  useRegionNotice(values.region);

  /** The region follows the position, and money and clocks follow the region. */
  const findRegion = (location: Location, before: PlantFormValues['region'], handlers = {}) => {
    if (!hasPosition(location)) return;
    const {latitude, longitude} = location;
    const question = {latitude: Number(latitude), longitude: Number(longitude), ...handlers};
    ask(REQUEST_REGION_BY_LATLON, question, (_ok, areas = []) => {
      const region = fromCountryDown(areas);
      const [country] = region;
      setValues(now =>
        now.location === location && now.region === before
          ? {...now, region, ...(country && moneyAndClocksOf(country))}
          : now,
      );
    });
  };

  const takeCountry = (country: Country | undefined) => {
    if (country?.id === undefined) return;
    const {id, name = '', latitude, longitude} = country;
    const area = {...country, id, name};
    const found = {location: {latitude, longitude}, region: [area], ...moneyAndClocksOf(area)};
    setValues(now => (isPlaced(now) ? now : {...now, ...found}));
  };

  const takePosition = useEffectEvent((fix: {latitude?: number; longitude?: number; address?: string}) => {
    if (isPlaced(values)) return;
    if (hasPosition(fix)) {
      const location = {latitude: fix.latitude, longitude: fix.longitude};
      setValues(now => ({...now, location, address: now.address || fix.address}));
      findRegion(location, values.region, silently);
    } else {
      showToastLong(i18nt('location_fail_tips'));
      ask(REQUEST_LOCATION_REGION_4_IP, silently, (_ok, country) => takeCountry(country));
    }
  });

  const locate = useEffectEvent(async (isOpen: () => boolean) => {
    const isAllowed = await checkAndRequestPermissionForLocation();
    if (!isAllowed || !isOpen()) return;
    const question = {isNeedAddress: Constant.LOCATION.IS_NEED_ADDRESS, ...silently};
    ask(REQUEST_LOCATION, question, (_ok, fix = {}) => takePosition(fix));
  });
  useEffect(() => {
    if (!isNew) return;
    let isOpen = true;
    void locate(() => isOpen);
    return () => {
      isOpen = false;
    };
  }, [isNew]);

  return {
    moveTo(location: Location) {
      // Who only looks at the map keeps the region that he has chosen.
      if (values.region?.length && isSamePoint(location, values.location)) return;
      setValues(now => ({...now, location}));
      findRegion(location, values.region);
    },
  };
}

/** Where the service may not take plants yet, the user hears it at once. */
function useRegionNotice(region: PlantFormValues['region']) {
  const dataCentre = useAppSelector(state => state.dataCenter.key);
  useEffect(() => {
    if (region?.length && !checkIsSupportRegionByDataCenter(dataCentre, region)) {
      showToastLong(i18nt('create_plant_area_tips'));
    }
  }, [region, dataCentre]);
}

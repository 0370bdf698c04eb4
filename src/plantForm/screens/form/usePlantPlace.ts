/**
 * Where the plant stands. A new one is taken to stand where the phone is: at its position, else in the country of its
 * network address. Whatever is found late changes nothing that people have chosen meanwhile.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {useRegionNotice} from '@/common/forms/useRegionNotice';
import {checkAndRequestPermissionForLocation} from '@/common/phone/permissions';
import {fromCountryDown} from '@/domain/plants/plantRegion';
import {Constant} from '@/foundation/config/constant';
import {showToastLong} from '@/foundation/feedback/toast';
import type {ErrorHandlers} from '@/foundation/http/client';
import {silently} from '@/foundation/http/silently';
import {i18nt} from '@/foundation/i18n/i18n';
import type {Country} from '@/foundation/location/areaInfo';
import {hasPosition} from '@/foundation/location/position';
import {moneyAndClocksOf, type PlantFormValues} from '@/plantForm/model/plantFormValues';
import {REQUEST_LOCATION, REQUEST_LOCATION_REGION_4_IP, REQUEST_REGION_BY_LATLON} from '@/store/actionTypes';
import {useAsk} from '@/store/useAsk';
import type {PlantForm} from './usePlantForm';

type Location = NonNullable<PlantFormValues['location']>;

type Placed = Pick<PlantFormValues, 'location' | 'region'>;

/** Neither has been changed since. */
const isAt = (values: Placed, {location, region}: Placed) =>
  values.location === location && values.region === region;

const isPlaced = ({location, region}: PlantFormValues) => Boolean(location || region?.length);

const isSamePoint = (one: Location, other: Location | undefined) =>
  Number(one.latitude) === Number(other?.latitude) && Number(one.longitude) === Number(other?.longitude);

export function usePlantPlace({values, setValues}: PlantForm, isNew: boolean) {
  const ask = useAsk();
  /** The last place whose region was asked for, with the region from before. */
  const [sought, setSought] = useState<Placed>();
  useRegionNotice(values.region, 'create_plant_area_tips');

  /** The region follows the position, and money and clocks follow the region. */
  const findRegion = (location: Location, handlers: ErrorHandlers = {isAwaited: true}) => {
    if (!hasPosition(location)) return;
    const {latitude, longitude} = location;
    const place = {location, region: values.region};
    setSought(place);
    ask(REQUEST_REGION_BY_LATLON, {latitude, longitude, ...handlers}, (_ok, areas = []) => {
      const region = fromCountryDown(areas);
      const [country] = region;
      setValues(now =>
        isAt(now, place) ? {...now, region, ...(country && moneyAndClocksOf(country))} : now,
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
      findRegion(location, silently);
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
    /** The region is still that of the place before. */
    isFinding: sought?.region?.length ? isAt(values, sought) : false,
    moveTo(location: Location) {
      // Who only looks at the map keeps the region that he has chosen.
      if (values.region?.length && isSamePoint(location, values.location)) return;
      setValues(now => ({...now, location}));
      findRegion(location);
    },
  };
}

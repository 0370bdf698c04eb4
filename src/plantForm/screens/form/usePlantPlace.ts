/**
 * Where the plant stands. A new one is taken to stand where the phone is: at its position, else in the country of its
 * network address. Whatever is found late changes nothing that people have chosen meanwhile.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {useRegionNotice} from '@/common/forms/useRegionNotice';
import {checkAndRequestPermissionForLocation} from '@/common/phone/permissions';
import {fromCountryDown, type PlantArea} from '@/domain/plants/plantRegion';
import {Constant} from '@/foundation/config/constant';
import {showToastLong} from '@/foundation/feedback/toast';
import {silently} from '@/foundation/http/silently';
import {i18nt} from '@/foundation/i18n/i18n';
import type {Country} from '@/foundation/location/areaInfo';
import {hasPosition} from '@/foundation/location/position';
import type {FieldKey} from '@/plantForm/model/plantFields';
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

/** Returns the currency and time zone of a country, or those of the form unless they are empty or outdated. */
function filledFrom(
  country: PlantArea,
  {currency, timezone}: PlantFormValues,
  outdated: PlantFormValues = {},
) {
  const usual = moneyAndClocksOf(country);
  return {
    currency: currency && currency !== outdated.currency ? currency : usual.currency,
    timezone: timezone && timezone !== outdated.timezone ? timezone : usual.timezone,
  };
}

const isSamePoint = (one: Location, other: Location | undefined) =>
  Number(one.latitude) === Number(other?.latitude) && Number(one.longitude) === Number(other?.longitude);

export function usePlantPlace({values, setValues}: PlantForm, isNew: boolean) {
  const ask = useAsk();
  const [isLocating, setLocating] = useState(false);
  /** The last place whose region was asked for, with the region from before. */
  const [sought, setSought] = useState<Placed>();
  useRegionNotice(values.region, 'create_plant_area_tips');

  /**
   * Finds the region around a location, with its currency and time zone. If the user has selected the location, these
   * replace the earlier ones, but not what the user selects while the request is pending. For the phone's own position
   * they only fill empty fields.
   */
  const findRegion = (location: Location, isChosen: boolean) => {
    if (!hasPosition(location)) return;
    const {latitude, longitude} = location;
    const place = {location, region: values.region};
    setSought(place);
    // Nobody has asked for it, and people can choose the region by themselves.
    const handlers = isChosen ? {isAwaited: true} : {...silently, timeout: 10_000};
    ask(REQUEST_REGION_BY_LATLON, {latitude, longitude, ...handlers}, (_ok, areas = []) => {
      const region = fromCountryDown(areas);
      const [country] = region;
      const outdated = isChosen ? values : {};
      setValues(now =>
        isAt(now, place) ? {...now, region, ...(country && filledFrom(country, now, outdated))} : now,
      );
    });
  };

  const takeCountry = (country: Country | undefined) => {
    setLocating(false);
    if (country?.id === undefined) return;
    const {id, name = '', latitude, longitude} = country;
    const area = {...country, id, name};
    const found = {location: {latitude, longitude}, region: [area]};
    setValues(now => (isPlaced(now) ? now : {...now, ...found, ...filledFrom(area, now)}));
  };

  const takePosition = useEffectEvent((fix: {latitude?: number; longitude?: number; address?: string}) => {
    if (isPlaced(values)) return setLocating(false);
    if (!hasPosition(fix)) {
      showToastLong(i18nt('location_fail_tips'));
      return ask(REQUEST_LOCATION_REGION_4_IP, silently, (_ok, country) => takeCountry(country));
    }
    setLocating(false);
    const location = {latitude: fix.latitude, longitude: fix.longitude};
    setValues(now => ({...now, location, address: now.address || fix.address}));
    findRegion(location, false);
  });

  const locate = useEffectEvent(() => {
    setLocating(true);
    const question = {isNeedAddress: Constant.LOCATION.IS_NEED_ADDRESS, ...silently};
    ask(REQUEST_LOCATION, question, (_ok, fix = {}) => takePosition(fix));
  });
  useEffect(() => {
    if (!isNew) return;
    let isOpen = true;
    void checkAndRequestPermissionForLocation().then(isAllowed => {
      if (isAllowed && isOpen) locate();
    });
    return () => {
      isOpen = false;
    };
  }, [isNew]);

  const findSought = (): FieldKey[] => {
    if (isLocating && !isPlaced(values)) return ['location', 'region'];
    return sought && isAt(values, sought) ? ['region'] : [];
  };
  return {
    /** The fields that are about to be filled in. */
    sought: findSought(),
    moveTo(location: Location) {
      // A map on which no place was chosen says nothing about the plant.
      if (!hasPosition(location)) return;
      // Who only looks at the map keeps the region that he has chosen.
      if (values.region?.length && isSamePoint(location, values.location)) return;
      setValues(now => ({...now, location}));
      findRegion(location, true);
    },
  };
}

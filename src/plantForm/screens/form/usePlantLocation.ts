import {useEffect, useEffectEvent, useState} from 'react';
import {useUnsupportedRegionNotice} from '@/common/forms/useUnsupportedRegionNotice';
import {checkAndRequestPermissionForLocation} from '@/common/phone/permissions';
import {type PlantArea, sortAreasByLevel} from '@/domain/plants/plantRegion';
import {Constant} from '@/foundation/config/constant';
import {showToastLong} from '@/foundation/feedback/toast';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {i18nt} from '@/foundation/i18n/i18n';
import type {Country} from '@/foundation/location/areaInfo';
import {hasPosition} from '@/foundation/location/position';
import type {FieldKey} from '@/plantForm/model/plantFields';
import {getDefaultCurrencyAndTimezone, type PlantFormValues} from '@/plantForm/model/plantFormValues';
import {REQUEST_LOCATION, REQUEST_LOCATION_REGION_4_IP, REQUEST_REGION_BY_LATLON} from '@/store/actionTypes';
import {useRequest} from '@/store/useRequest';
import type {PlantForm} from './usePlantForm';

type Location = NonNullable<PlantFormValues['location']>;

type LocationAndRegion = Pick<PlantFormValues, 'location' | 'region'>;

const isUnchanged = (values: LocationAndRegion, {location, region}: LocationAndRegion) =>
  values.location === location && values.region === region;

const hasLocationOrRegion = ({location, region}: PlantFormValues) => Boolean(location || region?.length);

/**
 * Returns the currency and the time zone for a plant in a country. Keeps those in the form, unless they are empty or
 * the same as in `outdated`.
 */
function getCurrencyAndTimezone(
  country: PlantArea,
  {currency, timezone}: PlantFormValues,
  outdated: PlantFormValues = {},
) {
  const defaults = getDefaultCurrencyAndTimezone(country);
  return {
    currency: currency && currency !== outdated.currency ? currency : defaults.currency,
    timezone: timezone && timezone !== outdated.timezone ? timezone : defaults.timezone,
  };
}

const isSamePoint = (one: Location, other: Location | undefined) =>
  Number(one.latitude) === Number(other?.latitude) && Number(one.longitude) === Number(other?.longitude);

/**
 * Fills in the location and the region of the plant. A new plant gets the position of the phone, or the country of its
 * IP address if the position is unknown. Results never replace what the user has selected while a request was pending.
 */
export function usePlantLocation({values, setValues}: PlantForm, isNew: boolean) {
  const request = useRequest();
  const [isLocating, setLocating] = useState(false);
  /** The location of the last request for a region, and the region that was selected at that time. */
  const [requested, setRequested] = useState<LocationAndRegion>();
  useUnsupportedRegionNotice(values.region, 'create_plant_area_tips');

  /**
   * Finds the region around a location, and the currency and time zone of its country. If the user has selected the
   * location, they replace the earlier values. If it is the position of the phone, they only fill empty fields. Values
   * that the user selects while the request is pending are kept.
   */
  const findRegion = (location: Location, isSelectedByUser: boolean) => {
    if (!hasPosition(location)) return;
    const {latitude, longitude} = location;
    const earlier = {location, region: values.region};
    setRequested(earlier);
    // If the user has not selected the location, a failure shows no message: the region can be selected manually.
    const handlers = isSelectedByUser ? {isUserWaiting: true} : {...withoutErrorMessages, timeout: 10_000};
    request(REQUEST_REGION_BY_LATLON, {latitude, longitude, ...handlers}, (_ok, areas = []) => {
      const region = sortAreasByLevel(areas);
      const [country] = region;
      const outdated = isSelectedByUser ? values : {};
      setValues(now =>
        isUnchanged(now, earlier)
          ? {...now, region, ...(country && getCurrencyAndTimezone(country, now, outdated))}
          : now,
      );
    });
  };

  const applyCountry = (country: Country | undefined) => {
    setLocating(false);
    if (country?.id === undefined) return;
    const {id, name = '', latitude, longitude} = country;
    const area = {...country, id, name};
    const found = {location: {latitude, longitude}, region: [area]};
    setValues(now =>
      hasLocationOrRegion(now) ? now : {...now, ...found, ...getCurrencyAndTimezone(area, now)},
    );
  };

  const applyPosition = useEffectEvent(
    (position: {latitude?: number; longitude?: number; address?: string}) => {
      if (hasLocationOrRegion(values)) return setLocating(false);
      if (!hasPosition(position)) {
        showToastLong(i18nt('location_fail_tips'));
        return request(REQUEST_LOCATION_REGION_4_IP, withoutErrorMessages, (_ok, country) =>
          applyCountry(country),
        );
      }
      setLocating(false);
      const location = {latitude: position.latitude, longitude: position.longitude};
      setValues(now => ({...now, location, address: now.address || position.address}));
      findRegion(location, false);
    },
  );

  const locate = useEffectEvent(() => {
    setLocating(true);
    const options = {isNeedAddress: Constant.LOCATION.IS_NEED_ADDRESS, ...withoutErrorMessages};
    request(REQUEST_LOCATION, options, (_ok, position = {}) => applyPosition(position));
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

  const getLoadingFields = (): FieldKey[] => {
    if (isLocating && !hasLocationOrRegion(values)) return ['location', 'region'];
    return requested && isUnchanged(values, requested) ? ['region'] : [];
  };
  return {
    /** The fields whose values are loading. */
    loadingFields: getLoadingFields(),
    selectLocation(location: Location) {
      // The user has pressed "Complete" without selecting a location.
      if (!hasPosition(location)) return;
      // The user has only looked at the map, so the selected region stays.
      if (values.region?.length && isSamePoint(location, values.location)) return;
      setValues(now => ({...now, location}));
      findRegion(location, true);
    },
  };
}

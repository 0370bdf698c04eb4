/** Searches for places and addresses with a map service: AMap in China, Google or Mapbox elsewhere. */
import {call} from 'redux-saga/effects';
import {getData, type ResultCallback} from '@/common/effects/results';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import type {RequestResult} from '@/foundation/http/client';
import {parseMapTypeByIsInChina} from '@/foundation/location/locality';
import {hasPosition} from '@/foundation/location/position';
import type {Action} from '@/store/action';
import type {SagaGenerator} from '@/store/effects/saga';
import {mapProviders, type MapSearchHit} from './mapProviders';

/** The coordinates are texts if they come from a form. */
type Place = {isInChina?: boolean; latitude?: number | string; longitude?: number | string};
type FoundAddress = Place & {address: string};

type SearchRequest = Place & {
  keywords: string;
  isShowLoading?: boolean;
  callback?: ResultCallback<MapSearchHit[]>;
};
type SearchResult<Found> = {isOk: boolean; found?: Found};
type AddressRequest = Place & {isShowLoading?: boolean; callback?: ResultCallback<FoundAddress>};

export function* requestLocationSearch({payload}: Action<SearchRequest>) {
  const {keywords, isShowLoading = true, callback} = payload;
  const {provider, location} = selectMap(payload);
  if (!provider) return callback?.(true, []);

  const {isOk, found = []} = yield* sendRequest(isShowLoading, () =>
    provider.search({keywords, location, errorHandler: isKeyRefused}),
  );
  callback?.(isOk, found);
}

export function* requestLocationAddress({payload}: Action<AddressRequest>) {
  const {isInChina, latitude, longitude, isShowLoading = true, callback} = payload;
  const {isOk, found} = yield* findAddress(payload, isShowLoading);
  callback?.(isOk, found === undefined ? undefined : {address: found, isInChina, latitude, longitude});
}

export function* findAddress(place: Place, isShowLoading: boolean): SagaGenerator<SearchResult<string>> {
  const {provider, location} = selectMap(place);
  if (!provider || !location) return {isOk: true};
  return yield* sendRequest(isShowLoading, () =>
    provider.findAddress({location, errorHandler: isKeyRefused, fetchErrorHandler: () => true}),
  );
}

/**
 * Selects the map service for a place, and formats the coordinates of the place. `provider` is undefined if the
 * configuration contains no key for the map service.
 */
function selectMap(place: Place) {
  const {TYPE, SERACH_KEY} = parseMapTypeByIsInChina(place.isInChina);
  const provider = SERACH_KEY ? mapProviders[TYPE] : undefined;
  const {latitude, longitude} = place;
  const degrees = provider?.isLatitudeFirst ? [latitude, longitude] : [longitude, latitude];
  return {provider, location: hasPosition(place) ? degrees.join(',') : undefined};
}

/**
 * Returns true if the map service refuses the key. Also used as an error handler: the result `true` prevents the
 * application from signing the user out after status 401.
 */
const isKeyRefused = (httpStatus?: number) => httpStatus === 401;

/**
 * Sends a request to a map service. If the service refuses the key, the request succeeds without results, as if there
 * were no key.
 */
function* sendRequest<Found>(
  isShowLoading: boolean,
  request: () => Promise<RequestResult<Found>>,
): SagaGenerator<SearchResult<Found>> {
  if (isShowLoading) LoadingManager.startShowLoading();
  try {
    const result: RequestResult<Found> = yield call(request);
    return {isOk: result.status === true || isKeyRefused(result.httpStatus), found: getData(result)};
  } catch (failure) {
    console.error('The response of the map service has an unexpected format.', failure);
    return {isOk: false};
  } finally {
    if (isShowLoading) LoadingManager.dismissLoading();
  }
}

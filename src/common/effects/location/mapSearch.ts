/** Asks the map service that serves a point: AMap in China, another one elsewhere. */
import {call} from 'redux-saga/effects';
import {dataOf, type GoNext} from '@/common/effects/answer';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import type {ErrorHandler, RequestResult} from '@/foundation/http/client';
import {parseMapTypeByIsInChina} from '@/foundation/location/locality';
import {hasPosition} from '@/foundation/location/position';
import type {Action} from '@/store/action';
import type {SagaGenerator} from '@/store/effects/saga';
import {mapProviders, type MapSearchHit} from './mapProviders';

/** Forms hold positions as texts. */
type Place = {isInChina?: boolean; latitude?: number | string; longitude?: number | string};
export type FoundAddress = Place & {address: string};

type SearchRequest = Place & {
  keywords: string;
  isShowLoading?: boolean;
  callback?: GoNext<MapSearchHit[]>;
};
type AddressRequest = Place & {isShowLoading?: boolean; callback?: GoNext<FoundAddress>};

export function* requestLocationSearch({payload}: Action<SearchRequest>) {
  const {keywords, isShowLoading = true, callback} = payload;
  const {provider, location} = mapFor(payload);
  if (!provider) return callback?.(true, []);

  const {isOk, found = []} = yield* ask(isShowLoading, errorHandler =>
    provider.search({keywords, location, errorHandler}),
  );
  callback?.(isOk, found);
}

export function* requestLocationAddress({payload}: Action<AddressRequest>) {
  const {isInChina, latitude, longitude, isShowLoading = true, callback} = payload;
  const {provider, location} = mapFor(payload);
  if (!provider || !location) return callback?.(true);

  const {isOk, found} = yield* ask(isShowLoading, errorHandler =>
    provider.findAddress({location, errorHandler, fetchErrorHandler: () => true}),
  );
  callback?.(isOk, found === undefined ? undefined : {address: found, isInChina, latitude, longitude});
}

/** An installation without a key for the map has no provider. */
function mapFor(place: Place) {
  const {TYPE, SERACH_KEY} = parseMapTypeByIsInChina(place.isInChina);
  const provider = SERACH_KEY ? mapProviders[TYPE] : undefined;
  const {latitude, longitude} = place;
  const degrees = provider?.isLatitudeFirst ? [latitude, longitude] : [longitude, latitude];
  return {provider, location: hasPosition(place) ? degrees.join(',') : undefined};
}

/** A key that the service refuses finds nothing, like no key at all. Nobody is signed out for it. */
function* ask<Found>(
  isShowLoading: boolean,
  question: (errorHandler: ErrorHandler) => Promise<RequestResult<Found>>,
): SagaGenerator<{isOk: boolean; found?: Found}> {
  let isKeyRefused = false;
  const errorHandler = (status: number) => (isKeyRefused = status === 401);

  if (isShowLoading) LoadingManager.startShowLoading();
  try {
    const result: RequestResult<Found> = yield call(question, errorHandler);
    return {isOk: result.status === true || isKeyRefused, found: dataOf(result)};
  } catch (failure) {
    console.error('The answer of the map service cannot be read.', failure);
    return {isOk: false};
  } finally {
    if (isShowLoading) LoadingManager.dismissLoading();
  }
}

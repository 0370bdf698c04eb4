/** What the three map services have in common: places for a keyword, and the address of a position. */
import {
  requestAmapAddress,
  requestGoogleAddress,
  requestMapboxAddress,
  searchAmapLocation,
  searchGoogleLocation,
  searchMapboxLocation,
  type MapboxPlace,
} from '@/common/services/mapService';
import type {Constant} from '@/foundation/config/constant';
import type {ErrorHandlers, RequestResult} from '@/foundation/http/client';
import {checkCurrentLanguageIsChinese} from '@/foundation/i18n/i18n';

/** One place found by keyword. */
export type MapSearchHit = {
  /** Longitude and latitude; empty when the service gave none. */
  center: number[];
  name: string;
  fullAddress: string;
};

type MapProvider = {
  isLatitudeFirst?: true;
  search(
    request: ErrorHandlers & {keywords: string; location?: string},
  ): Promise<RequestResult<MapSearchHit[]>>;
  /** The empty text where nobody lives. */
  findAddress(request: ErrorHandlers & {location: string}): Promise<RequestResult<string>>;
};

type ProviderName = (typeof Constant.MAP)['AMAP' | 'GOOGLE_MAP' | 'MAPBOX']['TYPE'];

/** Reads a successful answer and passes a failure on. An answer may be empty. */
async function read<Answer, Found>(
  request: Promise<RequestResult<Answer>>,
  find: (answer: Answer | undefined) => Found,
): Promise<RequestResult<Found>> {
  const result = await request;
  return result.status === true ? {status: true, data: find(result.data)} : result;
}

export const mapProviders: Record<ProviderName, MapProvider> = {
  amap: {
    search: request =>
      read(searchAmapLocation(request), answer =>
        (answer?.pois ?? []).map(({location, name, address}) => ({
          center: centerOf(...String(location).split(',')),
          name,
          fullAddress: address,
        })),
      ),
    findAddress: request =>
      read(requestAmapAddress(request), answer => answer?.regeocode?.formatted_address ?? ''),
  },

  google: {
    isLatitudeFirst: true,
    search: request =>
      read(searchGoogleLocation(request), answer =>
        (answer?.results ?? []).map(({name, geometry, formatted_address: fullAddress}) => ({
          center: centerOf(geometry?.location?.lng, geometry?.location?.lat),
          name,
          fullAddress,
        })),
      ),
    findAddress: request =>
      read(requestGoogleAddress(request), answer => answer?.results?.[0]?.formatted_address ?? ''),
  },

  mapbox: {
    search: request =>
      read(searchMapboxLocation(request), answer =>
        (answer?.features ?? []).map(place => ({
          center: centerOf(...(place.center ?? [])),
          name: mapboxName(place),
          fullAddress: mapboxName(place),
        })),
      ),
    findAddress: request => read(requestMapboxAddress(request), answer => mapboxName(answer?.features?.[0])),
  },
};

/** Empty unless both are known. */
function centerOf(...degrees: unknown[]): number[] {
  const center = degrees.map(value => parseFloat(String(value)));
  return center.length === 2 && center.every(Number.isFinite) ? center : [];
}

const mapboxName = (place?: MapboxPlace): string =>
  (checkCurrentLanguageIsChinese() && place?.['place_name_zh-Hans']) || place?.place_name || '';

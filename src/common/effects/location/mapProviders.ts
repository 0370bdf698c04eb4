/** The three map services with a common interface: each finds places by keyword, and the address of a position. */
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

/** A search result. */
export type MapSearchHit = {
  /** Longitude and latitude, or an empty list if the service returned none. */
  center: number[];
  name: string;
  fullAddress: string;
};

type MapProvider = {
  isLatitudeFirst?: true;
  search(
    request: ErrorHandlers & {keywords: string; location?: string},
  ): Promise<RequestResult<MapSearchHit[]>>;
  /** Returns an empty text for a position without an address. */
  findAddress(request: ErrorHandlers & {location: string}): Promise<RequestResult<string>>;
};

type ProviderName = (typeof Constant.MAP)['AMAP' | 'GOOGLE_MAP' | 'MAPBOX']['TYPE'];

/** Converts the response of a map service. Returns a failed result unchanged. */
async function convertResponse<Body, Converted>(
  request: Promise<RequestResult<Body>>,
  convert: (response: Body | undefined) => Converted,
): Promise<RequestResult<Converted>> {
  const result = await request;
  return result.status === true ? {status: true, data: convert(result.data)} : result;
}

export const mapProviders: Record<ProviderName, MapProvider> = {
  amap: {
    search: request =>
      convertResponse(searchAmapLocation(request), response =>
        (response?.pois ?? []).map(({location, name, address}) => ({
          center: parseCenter(...String(location).split(',')),
          name,
          fullAddress: address,
        })),
      ),
    findAddress: request =>
      convertResponse(requestAmapAddress(request), response => response?.regeocode?.formatted_address ?? ''),
  },

  google: {
    isLatitudeFirst: true,
    search: request =>
      convertResponse(searchGoogleLocation(request), response =>
        (response?.results ?? []).map(({name, geometry, formatted_address: fullAddress}) => ({
          center: parseCenter(geometry?.location?.lng, geometry?.location?.lat),
          name,
          fullAddress,
        })),
      ),
    findAddress: request =>
      convertResponse(
        requestGoogleAddress(request),
        response => response?.results?.[0]?.formatted_address ?? '',
      ),
  },

  mapbox: {
    search: request =>
      convertResponse(searchMapboxLocation(request), response =>
        (response?.features ?? []).map(place => ({
          center: parseCenter(...(place.center ?? [])),
          name: getMapboxName(place),
          fullAddress: getMapboxName(place),
        })),
      ),
    findAddress: request =>
      convertResponse(requestMapboxAddress(request), response => getMapboxName(response?.features?.[0])),
  },
};

/** Returns an empty list unless both coordinates are numbers. */
function parseCenter(...degrees: unknown[]): number[] {
  const center = degrees.map(value => parseFloat(String(value)));
  return center.length === 2 && center.every(Number.isFinite) ? center : [];
}

const getMapboxName = (place?: MapboxPlace): string =>
  (checkCurrentLanguageIsChinese() && place?.['place_name_zh-Hans']) || place?.place_name || '';

/** The URL and the messages of the service's map page. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {buildQueryString} from '@/foundation/http/query';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import type {parseMapTypeByLocationInfo} from '@/foundation/location/locality';
import {getValidLocationFields, type SelectedLocation} from './selectedLocation';

export type MapProvider = ReturnType<typeof parseMapTypeByLocationInfo>;

export async function getMapPageUrl({TYPE, MAP_KEY}: MapProvider): Promise<string> {
  const {h5Map} = await ApiConfig.API_URL;
  const language = TYPE === 'amap' ? 'zh' : getLanguageCode4API();
  const query = buildQueryString({editType: 'add', language, mapType: TYPE, mapKey: MAP_KEY});
  return `${h5Map}/plant-create-iframe-app.html${query}`;
}

/**
 * A script for the map page on phones. The page sends its messages by `window.postMessage`, but a web view forwards
 * only those that are sent by `ReactNativeWebView`.
 */
export const forwardMessagesScript = `(function () {
  var toWindow = window.postMessage;
  window.postMessage = function (message) {
    if (typeof message === 'string') window.ReactNativeWebView.postMessage(message);
    else toWindow.apply(window, arguments);
  };
})()`;

/**
 * Returns the location that the user has selected on the map, or undefined for any other message. Omits coordinates of
 * 0 and an empty address, because the page sends these for unknown values.
 */
export function parseMapMessage(text: string): Partial<SelectedLocation> | undefined {
  const message = parseJson(text);
  if (message?.type !== 'locationChanged') return undefined;
  const {longtitude, latitude, address} = message;
  return getValidLocationFields({
    longitude: Number(longtitude) || undefined,
    latitude: Number(latitude) || undefined,
    address,
  });
}

function parseJson(text: string): Record<string, unknown> | null {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

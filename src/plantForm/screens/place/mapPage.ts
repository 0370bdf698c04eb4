/** The map page of the service: where it is, and what it says to the application. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {queryOf} from '@/foundation/http/query';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import type {parseMapTypeByLocationInfo} from '@/foundation/location/locality';
import {knownFields, type ChosenPlace} from './chosenPlace';

export type MapProvider = ReturnType<typeof parseMapTypeByLocationInfo>;

export async function mapPageAddress({TYPE, MAP_KEY}: MapProvider): Promise<string> {
  const {h5Map} = await ApiConfig.API_URL;
  const language = TYPE === 'amap' ? 'zh' : getLanguageCode4API();
  const query = queryOf({editType: 'add', language, mapType: TYPE, mapKey: MAP_KEY});
  return `${h5Map}/plant-create-iframe-app.html${query}`;
}

/** The page posts its messages to its own window, where on phones nobody hears them. */
export const messageBridge = `(function () {
  var toWindow = window.postMessage;
  window.postMessage = function (message) {
    if (typeof message === 'string') window.ReactNativeWebView.postMessage(message);
    else toWindow.apply(window, arguments);
  };
})()`;

/** What somebody has chosen on the map. A field that is empty or 0 is not known there. */
export function readMapMessage(text: string): Partial<ChosenPlace> | undefined {
  const message = parse(text);
  if (message?.type !== 'locationChanged') return undefined;
  const {longtitude, latitude, address} = message;
  return knownFields({
    longitude: Number(longtitude) || undefined,
    latitude: Number(latitude) || undefined,
    address,
  });
}

function parse(text: string): Record<string, unknown> | null {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

/** Opens driving directions to a plant in a map application. */
import type {MessageKey} from '@/catalogue';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {hasPosition} from '@/foundation/location/position';
import {DeviceManager, NativeNavigateModule, type NativePosition} from '@/foundation/platform/nativeModules';
import {REQUEST_LOCATION} from '@/store/actionTypes';
import type {AppDispatch} from '@/store/rootReducer';
import {isiOS} from '@/theme/screen';
import {showActionSheet} from './actionSheet';
import {checkAndRequestPermissionForLocation} from './permissions';

type MapTypeItem = {key: number; title: MessageKey};

/** The native modules identify the map applications by `key`. */
export const MapType = {
  BAIDU: {key: 1, title: 'map_type_1'},
  AMAP: {key: 2, title: 'map_type_2'},
  GOOGLE: {key: 3, title: 'map_type_3'},
  QQ: {key: 4, title: 'map_type_4'},
  IOS: {key: 5, title: 'map_type_5'},
} as const satisfies Record<string, MapTypeItem>;

/** Returns the map applications that the user can select, in the order of the menu. */
export const getNavigationMapTypeList = (): MapTypeItem[] => [
  ...(isiOS() ? [MapType.IOS] : []),
  MapType.BAIDU,
  MapType.AMAP,
  MapType.GOOGLE,
];

type Degrees = number | string;
/**
 * Coordinates may be missing or null here. `startNavigateByLocal` turns them into a `Place` only
 * after `hasPosition` has accepted them.
 */
export type Destination = {lat?: Degrees | null; lon?: Degrees | null; address?: string | null};

type Place = {latitude: Degrees; longitude: Degrees; address?: string | null};

/**
 * Checks the plant, the location service and the permission in this order, and only then requests
 * the user's own position. The promise does not wait for that position: the map application opens
 * later, from the callback.
 */
export async function startNavigateByLocal(dispatch: AppDispatch, {lat, lon, address}: Destination) {
  const plant = {latitude: lat, longitude: lon, address};
  // Without coordinates of the plant, nothing happens and no message appears. The check also
  // narrows the type, so that the callback can pass `plant` on as a `Place`.
  if (!hasPosition(plant)) return;
  // This comes before the permission check, so a user whose location service is off sees the
  // message and no prompt.
  if (!isiOS() && !(await NativeNavigateModule.checkIsSupportLocation())) {
    return showToast(i18nt('gps_disabled_tips'));
  }
  if (!(await checkAndRequestPermissionForLocation())) return;

  const goNextCallback = (ok: boolean, position?: NativePosition) => {
    if (!ok || !position || !hasPosition(position)) return showToast(i18nt('plant_about_tips_1'));
    // Nobody awaits this promise, so a failure that is not caught here would become an unhandled
    // rejection.
    selectMapApp(position, plant).catch(logFailure);
  };
  dispatch({type: REQUEST_LOCATION, payload: {isShowLoading: true, goNextCallback}});
}

const logFailure = (failure: unknown) =>
  console.warn('The directions to the plant could not be opened.', failure);

async function selectMapApp(from: Place, to: Place) {
  // A missing list counts as an empty one and leads to the message below.
  const installed =
    (await (isiOS() ? DeviceManager.getUsableMapApp() : NativeNavigateModule.getNavigationList())) ?? [];
  const [first] = installed;
  if (first === undefined) return showToast(i18nt('plant_about_tips_2'));
  // A single application opens without the menu, whether or not its key is in the selectable list.
  if (installed.length === 1) return openMapApp(first, from, to);

  // The order comes from the selectable list, not from `installed`: [3, 4, 2] on Android gives
  // Amap (2), then Google (3), and drops 4.
  const selectable = getNavigationMapTypeList().filter(({key}) => installed.includes(key));
  showActionSheet({
    options: [
      ...selectable.map(({key, title}) => ({type: key, desc: i18nt(title)})),
      {type: 0, desc: i18nt('all13')},
    ],
    onItemClicked: (_index, {type}) => {
      // The option type is the key of the map application. "Cancel" has type 0, which is no such
      // key, so it opens nothing.
      if (type > 0) openMapApp(type, from, to).catch(logFailure);
    },
  });
}

/** Opens a map application with directions. The native modules accept coordinates only as text. */
async function openMapApp(map: number, from: Place, to: Place) {
  const address = to.address ?? '';
  const [ownLatitude, ownLongitude] = [String(from.latitude), String(from.longitude)];
  const [latitude, longitude] = [String(to.latitude), String(to.longitude)];

  // The argument orders of the two platforms differ: iOS takes the plant first and the key last,
  // as text, while Android takes the key first, as a number, then the own position. The
  // coordinates are all strings, so the compiler would not notice a swap.
  if (isiOS()) {
    await DeviceManager.showNavigationToAddress(
      address,
      latitude,
      longitude,
      ownLatitude,
      ownLongitude,
      String(map),
    );
  } else {
    await NativeNavigateModule.startNavigate(
      map,
      from.address ?? '',
      ownLatitude,
      ownLongitude,
      address,
      latitude,
      longitude,
    );
  }
}

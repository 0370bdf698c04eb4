/** Opens driving directions in the map applications of the phone, by a link with the URL scheme of each. */
import {Linking, Platform} from 'react-native';

type Destination = {address: string; latitude: string; longitude: string};
type MapApplication = {key: number; link: (destination: Destination) => string};

/**
 * Serves both platforms, because its link is the same on each. The coordinates are passed on
 * unconverted, and `coord_type` tells the application how to read them.
 */
const baidu: MapApplication = {
  key: 1,
  link: ({address, latitude, longitude}) =>
    `baidumap://map/direction?destination=name:${address}|latlng:${latitude},${longitude}` +
    '&coord_type=gcj02&mode=driving&src=vantrelo',
};

/**
 * The part that the iOS and Android links share, as they differ only in scheme and path. It
 * inserts the values as they are, since `createLink` has already encoded them.
 */
const amapQuery = ({address, latitude, longitude}: Destination) =>
  `sourceApplication=vantrelo&dlat=${latitude}&dlon=${longitude}&dname=${address}&dev=0&t=0`;

/**
 * Callers hand a key back to `openDirections`, so an application keeps its key on both platforms.
 * A platform without an entry gets an empty list.
 */
const applications: Partial<Record<typeof Platform.OS, MapApplication[]>> = {
  ios: [
    {
      key: 5,
      link: ({latitude, longitude}) => `maps://?daddr=${latitude},${longitude}&dirflg=d`,
    },
    baidu,
    {key: 2, link: destination => `iosamap://path?${amapQuery(destination)}`},
    {
      key: 3,
      link: ({latitude, longitude}) =>
        `comgooglemaps://?daddr=${latitude},${longitude}&directionsmode=driving`,
    },
  ],
  android: [
    baidu,
    {key: 2, link: destination => `amapuri://route/plan/?${amapQuery(destination)}`},
    {key: 3, link: ({latitude, longitude}) => `google.navigation:q=${latitude},${longitude}`},
  ],
};

const getSupportedApplications = () => applications[Platform.OS] ?? [];

/**
 * Unencoded, the `&` in `A&B road #1` would start a new parameter, and the `#` would cut off the
 * rest of the link.
 */
const createLink = ({link}: MapApplication, {address, latitude, longitude}: Destination) =>
  link({
    address: encodeURIComponent(address),
    latitude: encodeURIComponent(latitude),
    longitude: encodeURIComponent(longitude),
  });

/** Returns the keys of the installed map applications. In a browser, the list is empty. */
export async function findInstalledMapApplications(): Promise<number[]> {
  const anyDestination = {address: '', latitude: '0', longitude: '0'};
  // A check that fails counts as not installed. Without the `catch`, a single rejection would
  // discard the results of the other applications.
  const found = await Promise.all(
    getSupportedApplications().map(async application => ({
      key: application.key,
      isInstalled: await Linking.canOpenURL(createLink(application, anyDestination)).catch(() => false),
    })),
  );
  return found.filter(({isInstalled}) => isInstalled).map(({key}) => key);
}

export async function openDirections(key: number, destination: Destination): Promise<void> {
  // An unknown key, including `NaN`, finds nothing, and the call ends without opening a link.
  const application = getSupportedApplications().find(candidate => candidate.key === key);
  if (application) await Linking.openURL(createLink(application, destination));
}

/**
 * The settings of an installation: the addresses of the monitoring service and of external services, and their keys.
 * Operators write them into `deployment.json`. If a setting is missing, the value for the demonstration service is
 * used. This file has no imports, because `app.config.ts` loads it as well.
 */

/** Base URLs that depend on the environment and the data centre. `environments.ts` appends a fixed path to each. */
type ServiceAddresses = {
  hostPort: string;
  deviceControlPort: string;
  sim: string;
  /** The complete URL of the map pages, including their version. */
  h5Map: string;
  h5WorkOrder: string;
  h5Knowledge: string;
};

type Environment = {CHINA: ServiceAddresses; OVERSEA: ServiceAddresses};

/** The host and the ports of the demonstration service. The defaults are the same as in `service/main.ts`. */
export type DemoServiceAddress = {host?: string; chinaPort?: string; internationalPort?: string};

/** Creates the settings for the demonstration service, which also simulates the external services. */
export function createDemoDeployment(serviceAddress: DemoServiceAddress = {}) {
  const {host = '127.0.0.1', chinaPort = '4010', internationalPort = '4011'} = serviceAddress;
  const china = `http://${host}:${chinaPort}`;
  const international = `http://${host}:${internationalPort}`;
  const service = (address: string): ServiceAddresses => ({
    hostPort: address,
    deviceControlPort: address,
    sim: address,
    h5Map: `${address}/map-pages/v1`,
    h5WorkOrder: address,
    h5Knowledge: address,
  });
  const environment = (): Environment => ({CHINA: service(china), OVERSEA: service(international)});

  return {
    environments: {
      Dev: environment(),
      Uat: environment(),
      Pet: environment(),
      Pre: environment(),
      Product: environment(),
    },
    /** External services, the same for all environments and data centres. */
    outside: {
      ipPort: `${china}/ip`,
      adPort: china,
      chargePort: china,
      insurancePort: china,
      mapbox: `${china}/mapbox`,
      amap: `${china}/amap`,
      googleMap: `${china}/google`,
    },
    /** Without a search key, a provider cannot search for places. */
    maps: {
      amap: {mapKey: 'demonstration', searchKey: 'demonstration'},
      mapbox: {mapKey: 'demonstration', searchKey: 'demonstration'},
      google: {mapKey: 'demonstration', searchKey: 'demonstration'},
    },
    /** Without a key, push notifications are off. */
    push: {appKey: ''},
    slider: {
      appKey: 'demonstration',
      script: `${china}/slider/nc.js`,
      scriptAbroad: `${international}/slider/nc.js`,
    },
    recaptcha: {siteKeyAndroid: '', siteKeyIos: '', tokenPrefix: ''},
    documents: {
      /** Base URL of the agreements, the privacy policy and the help pages. */
      agreements: `${china}/documents`,
      /** Base URL of the document-sharing service. The identifiers below belong to documents there. */
      shared: `${china}/documents`,
      manual: {ZH: 'manual-zh', EN: 'manual-en'},
      alerts: {ZH: 'alerts-zh', EN: 'alerts-en'},
      deviceLibrary: {ZH: 'device-library-zh', EN: 'device-library-en'},
    },
    /** Base URL of the flag images beside the calling codes. */
    pictures: `${china}/pictures`,
    /** If the e-mail address is set, the sign-in page has a button that opens this account. */
    demoAccount: {email: '', password: ''},
    /** The Authorization header of requests without a token. */
    fallbackAuthorization: '',
  };
}

export type Deployment = ReturnType<typeof createDemoDeployment>;

export type ParsedDeployment = {deployment: Deployment; problem?: string};

/**
 * Parses the text of `deployment.json`. If it contains an error, all settings are those of the demonstration service,
 * so that the settings of two installations are never mixed. `problem` describes the error.
 *
 * For a release, the file has to be complete, and all addresses have to use HTTPS. Otherwise users' passwords could be
 * sent to the demonstration service, or unencrypted.
 */
export function readDeployment(
  text: string | undefined,
  serviceAddress?: DemoServiceAddress,
  isRelease = false,
): ParsedDeployment {
  const demonstration = createDemoDeployment(serviceAddress);
  if (text === undefined) return {deployment: demonstration};
  try {
    const given = JSON.parse(text);
    const deployment = mergeSettings(demonstration, given, '', isRelease ? HTTPS_ADDRESS : ADDRESS);
    if (isRelease) {
      // The other environments may be incomplete, because a release only uses `Product`.
      const {Product} = demonstration.environments;
      requireAllSettings({...demonstration, environments: {Product}}, given, '');
    }
    return {deployment};
  } catch (error) {
    return {deployment: demonstration, problem: error instanceof Error ? error.message : String(error)};
  }
}

const ADDRESS = /^https?:\/\//i;
const HTTPS_ADDRESS = /^https:\/\//i;

/** Overrides the defaults by the given settings. Throws an error that names the first invalid setting. */
function mergeSettings<Settings>(
  defaults: Settings,
  given: unknown,
  name: string,
  addressPattern: RegExp,
): Settings {
  const expected = typeof defaults === 'string' ? 'text' : 'group of settings';
  const found = describeType(given);
  if (found !== expected) throw new Error(`${name || 'The file'} must be a ${expected}, not a ${found}.`);
  if (typeof defaults === 'string') {
    if (ADDRESS.test(defaults) && given !== '' && !addressPattern.test(given as string)) {
      throw new Error(`${name} must be an address that begins with https://.`);
    }
    return given as Settings;
  }

  const merged = {...defaults} as Record<string, unknown>;
  for (const [key, value] of Object.entries(given as object)) {
    const path = joinPath(name, key);
    if (!Object.hasOwn(merged, key)) throw new Error(`There is no setting ${path}.`);
    merged[key] = mergeSettings(merged[key], value, path, addressPattern);
  }
  return merged as Settings;
}

/** Throws an error that names the first missing setting. Settings with an empty default may be missing. */
function requireAllSettings(defaults: object, given: any, name: string) {
  for (const [key, value] of Object.entries(defaults)) {
    const path = joinPath(name, key);
    if (typeof value === 'object') requireAllSettings(value, given?.[key], path);
    else if (value !== '' && given?.[key] === undefined) {
      throw new Error(`The setting ${path} is missing, and a release needs it.`);
    }
  }
}

const joinPath = (group: string, key: string) => (group ? `${group}.${key}` : key);

function describeType(value: unknown): string {
  if (typeof value === 'string') return 'text';
  if (value === null) return 'null';
  if (Array.isArray(value)) return 'list';
  return typeof value === 'object' ? 'group of settings' : typeof value;
}

/**
 * The settings of one installation: addresses of the monitoring service and of outside services, and their
 * keys. An operator writes them into deployment.json; what that file leaves out has the values below, which
 * belong to the demonstration service. Imports nothing, because the build configuration reads it too.
 */

/** Addresses that differ between environments and data centres. The fixed path of each is added later. */
type ServiceAddresses = {
  hostPort: string;
  deviceControlPort: string;
  sim: string;
  /** The whole address of the map pages, version included. */
  h5Map: string;
  h5WorkOrder: string;
  h5Knowledge: string;
};

type Environment = {CHINA: ServiceAddresses; OVERSEA: ServiceAddresses};

/** Where the demonstration service listens; see service/main.ts. */
export type DemonstrationPlace = {host?: string; chinaPort?: string; internationalPort?: string};

/** The settings for the demonstration service, which stands in for all others as well. */
export function demonstrationDeployment(place: DemonstrationPlace = {}) {
  const {host = '127.0.0.1', chinaPort = '4010', internationalPort = '4011'} = place;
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
    /** Services that every environment and data centre shares. */
    outside: {
      ipPort: `${china}/ip`,
      adPort: china,
      chargePort: china,
      insurancePort: china,
      mapbox: `${china}/mapbox`,
      amap: `${china}/amap`,
      googleMap: `${china}/google`,
    },
    /** A provider without a search key finds no places. */
    maps: {
      amap: {mapKey: 'demonstration', searchKey: 'demonstration'},
      mapbox: {mapKey: 'demonstration', searchKey: 'demonstration'},
      google: {mapKey: 'demonstration', searchKey: 'demonstration'},
    },
    /** Without a key there are no push notifications. */
    push: {appKey: ''},
    slider: {
      appKey: 'demonstration',
      script: `${china}/slider/nc.js`,
      scriptAbroad: `${international}/slider/nc.js`,
    },
    recaptcha: {siteKeyAndroid: '', siteKeyIos: '', tokenPrefix: ''},
    documents: {
      /** Agreements, privacy policy and help pages. */
      agreements: `${china}/documents`,
      /** The document-sharing service, and the identifiers of what is shared there. */
      shared: `${china}/documents`,
      manual: {ZH: 'manual-zh', EN: 'manual-en'},
      alerts: {ZH: 'alerts-zh', EN: 'alerts-en'},
      deviceLibrary: {ZH: 'device-library-zh', EN: 'device-library-en'},
    },
    /** Where the flags of the telephone prefixes lie. */
    pictures: `${china}/pictures`,
    /** With an e-mail address the sign-in page offers a demonstration. */
    demoAccount: {email: '', password: ''},
    /** The Authorization header of requests for which nobody has signed in. */
    fallbackAuthorization: '',
  };
}

export type Deployment = ReturnType<typeof demonstrationDeployment>;

export type ReadDeployment = {deployment: Deployment; problem?: string};

/**
 * Reads the text of the operator's file. A file with a fault counts as none at all, because half of one
 * installation and half of another would be worse; `problem` says what to mend. For a release the file has to be
 * whole, or passwords of real people would go to the addresses of the demonstration, and to lead to https:// only, or
 * everybody on their way could read them.
 */
export function readDeployment(
  text: string | undefined,
  place?: DemonstrationPlace,
  isRelease = false,
): ReadDeployment {
  const demonstration = demonstrationDeployment(place);
  if (text === undefined) return {deployment: demonstration};
  try {
    const given = JSON.parse(text);
    const deployment = fill(demonstration, given, '', isRelease ? SAFE_ADDRESS : ADDRESS);
    if (isRelease) {
      // The other environments are for testers.
      const {Product} = demonstration.environments;
      checkWhole({...demonstration, environments: {Product}}, given, '');
    }
    return {deployment};
  } catch (fault) {
    return {deployment: demonstration, problem: fault instanceof Error ? fault.message : String(fault)};
  }
}

const ADDRESS = /^https?:\/\//i;
const SAFE_ADDRESS = /^https:\/\//i;

/** The settings that are given, and the known ones for those that are not. Names the first wrong one. */
function fill<Settings>(known: Settings, given: unknown, name: string, address: RegExp): Settings {
  const expected = typeof known === 'string' ? 'text' : 'group of settings';
  const found = kindOf(given);
  if (found !== expected) throw new Error(`${name || 'The file'} must be a ${expected}, not a ${found}.`);
  if (typeof known === 'string') {
    if (ADDRESS.test(known) && given !== '' && !address.test(given as string)) {
      throw new Error(`${name} must be an address that begins with https://.`);
    }
    return given as Settings;
  }

  const filled = {...known} as Record<string, unknown>;
  for (const [key, value] of Object.entries(given as object)) {
    const path = pathOf(name, key);
    if (!Object.hasOwn(filled, key)) throw new Error(`There is no setting ${path}.`);
    filled[key] = fill(filled[key], value, path, address);
  }
  return filled as Settings;
}

/** Names the first setting that would keep its value of the demonstration. */
function checkWhole(known: object, given: any, name: string) {
  for (const [key, value] of Object.entries(known)) {
    const path = pathOf(name, key);
    if (typeof value === 'object') checkWhole(value, given?.[key], path);
    else if (value !== '' && given?.[key] === undefined) {
      throw new Error(`The setting ${path} is missing, and a release needs it.`);
    }
  }
}

const pathOf = (group: string, key: string) => (group ? `${group}.${key}` : key);

function kindOf(value: unknown): string {
  if (typeof value === 'string') return 'text';
  if (value === null) return 'null';
  if (Array.isArray(value)) return 'list';
  return typeof value === 'object' ? 'group of settings' : typeof value;
}

/** Base URLs of the service and of external services, for each environment and data centre. */
import {DataCenter, type DataCenterEntry} from './dataCenters';
import {deployment} from './deployment';

/** The path that is added to each address of `deployment.json` to create the base URL. */
const PATHS = {
  hostPort: '',
  ipPort: '/',
  adPort: '',
  operationHostPort: '',
  deviceControlPort: '/application/deviceControl',
  chargePort: '/download/h5/recharge/#/appCharge',
  insurancePort: '/download/h5/quorvane-insurance/#/product/list',
  sim: '',
  mapbox: '/geocoding',
  amap: '',
  googleMap: '/maps/api',
  h5Map: '',
  h5WorkOrder: '/workOrder/list',
  h5Knowledge: '/knowledge',
} as const;

export type HostKey = keyof typeof PATHS;
export type ApiHostTable = Readonly<Record<HostKey, string>>;
export type ApiEnvironment = {readonly CHINA: ApiHostTable; readonly OVERSEA: ApiHostTable};
export type ApiEnvironmentKey = keyof typeof deployment.environments;

type Addresses = (typeof deployment.environments)[ApiEnvironmentKey][keyof ApiEnvironment];

function createHostTable(addresses: Addresses): ApiHostTable {
  const bases: Partial<Record<HostKey, string>> = {...deployment.outside, ...addresses};
  const keys = Object.keys(PATHS) as HostKey[];
  // An address in the settings may end with a slash. Without this replacement, the URL would contain two in a row.
  const entries = keys.map(key => [key, (bases[key] ?? '').replace(/\/+$/, '') + PATHS[key]]);
  return Object.fromEntries(entries);
}

const createEnvironment = (key: ApiEnvironmentKey): ApiEnvironment => ({
  CHINA: createHostTable(deployment.environments[key].CHINA),
  OVERSEA: createHostTable(deployment.environments[key].OVERSEA),
});

export const ApiEnvironments: Readonly<Record<ApiEnvironmentKey, ApiEnvironment>> = {
  Dev: createEnvironment('Dev'),
  Uat: createEnvironment('Uat'),
  Pet: createEnvironment('Pet'),
  Pre: createEnvironment('Pre'),
  Product: createEnvironment('Product'),
};

export type ApiListEntry = {title: string; key: ApiEnvironmentKey; env: ApiEnvironment};

type EnvironmentSettings = {
  DEFAULT_DATA_CENTER: DataCenterEntry;
  DEFAULT_DATA_CENTER_TYPE_LIST: readonly string[];
  /** Shows the developer pages, where testers select the environment, and other tools for them. */
  IS_NEED_CHANGE_API: boolean;
  API_ENV_DEFAULT_RELEASE: ApiEnvironment;
  API_DEFAULT_RELEASE: ApiEnvironmentKey;
  /** The environments that testers can select, in the order of the list. */
  API_LIST: readonly ApiListEntry[];
};

export const ApiEnvConfig: EnvironmentSettings = {
  DEFAULT_DATA_CENTER: DataCenter.CHINA,
  DEFAULT_DATA_CENTER_TYPE_LIST: [DataCenter.CHINA.key, DataCenter.OVERSEA.key],
  IS_NEED_CHANGE_API: false,
  API_ENV_DEFAULT_RELEASE: ApiEnvironments.Product,
  API_DEFAULT_RELEASE: 'Product',
  API_LIST: [
    {title: '开发环境', key: 'Dev', env: ApiEnvironments.Dev},
    {title: '功能测试', key: 'Uat', env: ApiEnvironments.Uat},
    {title: '压测环境', key: 'Pet', env: ApiEnvironments.Pet},
    {title: '灰度环境', key: 'Pre', env: ApiEnvironments.Pre},
    {title: '生产环境', key: 'Product', env: ApiEnvironments.Product},
  ],
};

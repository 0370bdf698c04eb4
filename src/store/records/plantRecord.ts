/** The data of one plant, as the service stores it. */
import type {AreaInfo} from '@/foundation/location/areaInfo';
import type {OuterRelation} from './outerRelation';
import type {PlantId} from './plantListRecord';
import type {PermissionEntry} from '../slices/permissionInfo';

type AreaId = number | string | null;
/** A decimal number. The service returns it as text or as a number, and accepts it as text. */
type Decimal = number | string | null;

/** The IDs of the areas in which a plant is located, from the country (`nationId`) to the smallest one. */
export type PlantRegion = {nationId?: AreaId; timezone?: string} & {
  [Level in 'level1' | 'level2' | 'level3' | 'level4' | 'level5']?: AreaId;
};

export type PlantBasicInfo = {
  id?: PlantId;
  name?: string;
  powerType?: string;
  type?: string;
  gridInterconnectionType?: string;
  region?: PlantRegion | null;
  location?: {lat?: number | string; lng?: number | string; address?: string} | null;
  /** In kWp. */
  installedCapacity?: Decimal;
  /** In degrees, like the next field. */
  installationAzimuthAngle?: Decimal;
  installationTiltAngle?: Decimal;
  /** The national meter identifier of a plant in Australia. */
  nmi?: string | null;
  stationImage?: string;
  /** In seconds since 1970, like the next field. */
  createdDate?: number | null;
  startOperatingTime?: number | null;
  contactPhone?: string;
  ownerName?: string;
  ownerCompany?: string;
  creatorOrganizationId?: number | string | null;
  createdBy?: number | string | null;
  networkStatus?: string;
  warningStatus?: string;
  /** The permissions that come with `entityRel`. */
  roleCode?: PermissionEntry[] | null;
  entityRel?: OuterRelation | null;
  /** Despite its name: true if distributors and manufacturers of the devices may not see the plant. */
  authOpen?: boolean;
};

/** The prices of a plant in its currency. */
type PlantFinance = {
  currency?: string | null;
  /** The income for each kWh that is fed into the grid. */
  mergeElectricPrice?: Decimal;
  constructionCost?: Decimal;
};

/** The data that the plant form edits. The records of the service contain further fields. */
export type PlantDetailInfo = {
  station?: PlantBasicInfo;
  finance?: PlantFinance | null;
  /** `theoryConsumeProportion` is the expected share of the production that is used on site, in percent. */
  metering?: {theoryConsumeProportion?: Decimal} | null;
  /** The areas in which the plant is located, the country first. Undefined for an area that could not be loaded. */
  regionDetail?: (AreaInfo | undefined)[];
};

/** The record of one plant, as the service knows it. */
import type {AreaInfo} from '@/foundation/location/areaInfo';
import type {OuterRelation} from './outerRelation';
import type {PlantId} from './plantListRecord';
import type {PermissionEntry} from '../slices/permissionInfo';

type AreaId = number | string | null;
/** The service takes texts and answers texts or numbers. */
type Decimal = number | string | null;

/** Where a plant lies, by the ids of the areas around it, from the country down. */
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
  /** kWp */
  installedCapacity?: Decimal;
  /** Degrees. */
  installationAzimuthAngle?: Decimal;
  installationTiltAngle?: Decimal;
  /** The meter identifier that plants in Australia have. */
  nmi?: string | null;
  stationImage?: string;
  /** Epoch seconds. */
  createdDate?: number | null;
  startOperatingTime?: number | null;
  contactPhone?: string;
  ownerName?: string;
  ownerCompany?: string;
  creatorOrganizationId?: number | string | null;
  createdBy?: number | string | null;
  networkStatus?: string;
  warningStatus?: string;
  /** What the relation through which the plant is seen allows. */
  roleCode?: PermissionEntry[] | null;
  entityRel?: OuterRelation | null;
  /** Whether others than the owner may be granted the plant. */
  authOpen?: boolean;
};

/** What a plant earns and has cost, in its currency. */
type PlantFinance = {
  currency?: string | null;
  /** For each kWh that is fed in. */
  mergeElectricPrice?: Decimal;
  constructionCost?: Decimal;
};

/** Everything that the plant form edits. The service keeps more in the three records than is named here. */
export type PlantDetailInfo = {
  station?: PlantBasicInfo;
  finance?: PlantFinance | null;
  /** The share of the production that is to be used on the spot, in percent. */
  metering?: {theoryConsumeProportion?: Decimal} | null;
  /** The areas around the plant, the country first. One that could not be found is a gap. */
  regionDetail?: (AreaInfo | undefined)[];
};

/** The record of one plant, as the service knows it. */
import type {AreaInfo} from '@/foundation/location/areaInfo';
import type {OuterRelation} from './outerRelation';
import type {PlantId} from './plantListRecord';
import type {PermissionEntry} from './slices/permissionInfo';

type AreaId = number | string | null;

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
  installedCapacity?: number | string | null;
  stationImage?: string;
  /** Epoch seconds. */
  createdDate?: number | null;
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

/** Everything that the plant form edits. */
export type PlantDetailInfo = {
  station?: PlantBasicInfo;
  finance?: object;
  metering?: object;
  /** The areas around the plant, the country first. One that could not be found is a gap. */
  regionDetail?: (AreaInfo | undefined)[];
};

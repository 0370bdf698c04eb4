/** To whom a plant has just been opened. The pages that do so tell the one that led there. */
import type {AreaInfo} from '@/foundation/location/areaInfo';
import type {PlantId} from '@/store/records/plantListRecord';

type Id = number | string;

/** Of an organisation, the person is its administrator. */
export type BoundAccount = {
  name: string;
  /** Empty when there is none, like the number. */
  email: string;
  /** Like "+49-1701234567". */
  phone: string;
  isPhone: boolean;
  roleId?: Id;
  roleName?: string;
  /** The relation to the account, by which the grant can be taken back. */
  entityRelId?: Id;
  photo?: string;
};

export type BoundOrganisation = BoundAccount & {
  orgName: string;
  businessCategory: Id;
  businessType: Id;
  region: Partial<AreaInfo> | {areaId?: Id; timezone?: string};
  logo: string;
};

export type BoundAccountInfo = {plantId?: PlantId} & (
  | {pageName: 'SearchUserPage' | 'CreateUserPage'; info: BoundAccount}
  | {pageName: 'SearchBusinessPage' | 'CreateBusinessPage'; info: BoundOrganisation}
);

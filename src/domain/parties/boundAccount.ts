/**
 * The user or organisation that has just been given access to a plant. The pages that grant the access return it to
 * the page that opened them.
 */
import type {AreaInfo} from '@/foundation/location/areaInfo';
import type {PlantId} from '@/store/records/plantListRecord';

type Id = number | string;

/** A user, or the administrator of an organisation. */
export type GrantedAccount = {
  name: string;
  /** Empty if the user has no e-mail address. Likewise, `phone` is empty without a phone number. */
  email: string;
  /** Such as "+49-1701234567". */
  phone: string;
  isPhone: boolean;
  roleId?: Id;
  roleName?: string;
  /** The relation that grants the access. It is needed to remove the access again. */
  entityRelId?: Id;
  photo?: string;
};

export type GrantedOrganisation = GrantedAccount & {
  orgName: string;
  businessCategory: Id;
  businessType: Id;
  region: Partial<AreaInfo> | {areaId?: Id; timezone?: string};
  logo: string;
};

export type BoundAccountInfo = {plantId?: PlantId} & (
  | {pageName: 'SearchUserPage' | 'CreateUserPage'; info: GrantedAccount}
  | {pageName: 'SearchBusinessPage' | 'CreateBusinessPage'; info: GrantedOrganisation}
);

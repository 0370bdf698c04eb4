/** The users, organisations and members that have access to a plant. */
import type {OuterRelation} from './outerRelation';

export type UserSummary = {id: number; name: string; photo?: string};

/** The relation through which another user or organisation has access to a plant of this account. */
export type GrantedRelation = Required<Pick<OuterRelation, 'id'>> & OuterRelation;

export type PlantUserRelation = {userInfoDto: {userInfo: UserSummary}; entityRel: GrantedRelation};
export type PlantBusinessRelation = {
  orgDto: {org: {id: number; name: string; logo?: string}};
  entityRel: GrantedRelation;
};
export type PlantMember = {
  orgUserDto: {userInfo: UserSummary};
  role?: {roleId: number; roleName: string};
};

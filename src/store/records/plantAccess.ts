/** The users, organisations and members that have access to a plant. */
import type {OuterRelation} from './outerRelation';

export type PersonSummary = {id: number; name: string; photo?: string};

/** The relation through which another user or organisation has access to a plant of this account. */
export type GivenRelation = Required<Pick<OuterRelation, 'id'>> & OuterRelation;

export type PlantUserRelation = {userInfoDto: {userInfo: PersonSummary}; entityRel: GivenRelation};
export type PlantBusinessRelation = {
  orgDto: {org: {id: number; name: string; logo?: string}};
  entityRel: GivenRelation;
};
export type PlantMember = {
  orgUserDto: {userInfo: PersonSummary};
  role?: {roleId: number; roleName: string};
};

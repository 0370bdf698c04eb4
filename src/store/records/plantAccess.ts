/** To whom a plant is open besides its owner. */
import type {OuterRelation} from './outerRelation';

export type PersonSummary = {id: number; name: string; photo?: string};

/** Of one's own plants, the relation through which somebody else sees them. */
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

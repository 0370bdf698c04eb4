/**
 * Chooses a role. What follows depends on who opened the page: somebody gets a plant in this role, somebody who has
 * the plant gets another role, or the page that asked is told.
 */
import {useState} from 'react';
import {closePage} from '@/common/navigation/closePage';
import {postBack, PostType} from '@/common/navigation/postBack';
import type {Navigation, ScreenProps} from '@/common/navigation/rootStack';
import {useSaveButton} from '@/common/screens/useSaveButton';
import type {BoundAccount, BoundOrganisation} from '@/domain/parties/boundAccount';
import type {EntityId, EntityRel, RoleId} from '@/domain/parties/services/roleService';
import {returnTo} from '@/foundation/platform/navigation';
import type {RouteName} from '@/foundation/platform/routes';
import {
  REQUEST_ADD_BUSINESS_ROLE_AND_BIND,
  REQUEST_ADD_USER_ROLE_AND_BIND,
  REQUEST_EDIT_BUSINESS_ROLE,
  REQUEST_EDIT_USER_ROLE,
} from '@/store/actionTypes';
import type {PlantId} from '@/store/records/plantListRecord';
import type {Role} from '@/store/slices/role';
import {useSave} from '@/store/useSave';
import {CommonStyles} from '@/theme/commonStyles';
import {FrozenArea} from '@/ui/widgets/FrozenArea';
import {RoleList, useRoles} from './RoleList';

const {ADD_ROLE_4_BUSINESS, EDIT_ROLE_4_USER, EDIT_ROLE_4_BUSINESS} = PostType;
type Type<Name extends keyof typeof PostType> = (typeof PostType)[Name];

/** The page only tells which role was chosen. */
type Question = {type?: Type<'ADD_ROLE_4_BUSINESS'>; backTo?: undefined; payload: {roleId?: RoleId}};

type NewGrant = {
  type: Type<'ADD_ROLE_4_USER' | 'ADD_ROLE_4_BUSINESS'>;
  /** The page that hears to whom the plant has been opened. */
  backTo: RouteName;
  payload: {
    plantId: PlantId;
    /** Of the user or the organisation. */
    targetId: EntityId;
    info: BoundAccount | BoundOrganisation;
    /** Of a relation that has no role yet. */
    entityRelId?: number;
    /** By which a search finds the user or the organisation. */
    knownAs: string;
  };
};

type NewRole = {
  type: Type<'EDIT_ROLE_4_USER' | 'EDIT_ROLE_4_BUSINESS'>;
  payload: {plantId: PlantId; entityRelId: EntityId; roleId?: RoleId};
};

type RoleListParams = Question | NewGrant | NewRole;
type Purpose<Params> = {navigation: Navigation; params: Params};

const isNewRole = (params: RoleListParams): params is NewRole =>
  params.type === EDIT_ROLE_4_USER || params.type === EDIT_ROLE_4_BUSINESS;

export function RoleListPage({navigation, route}: ScreenProps<RoleListParams>) {
  const {params} = route;
  const close = () => closePage(navigation, route);
  if (isNewRole(params)) return <RoleForRelation {...{navigation, params, close}} />;
  if (params.backTo) return <RoleForNewGrant {...{navigation, params}} />;
  return <RoleForPage {...{navigation, params}} />;
}

const RoleForPage = ({navigation, params: {type, payload}}: Purpose<Question>) => (
  <RoleList
    isForBusiness={type === ADD_ROLE_4_BUSINESS}
    chosenId={payload.roleId}
    onChoose={role => postBack(navigation, {pageName: 'RoleListPage', role})}
  />
);

function RoleForNewGrant({navigation, params: {type, backTo, payload}}: Purpose<NewGrant>) {
  const {plantId, targetId, entityRelId, info, knownAs} = payload;
  const isForBusiness = type === ADD_ROLE_4_BUSINESS;
  const {save, isSaving} = useSave(
    isForBusiness ? REQUEST_ADD_BUSINESS_ROLE_AND_BIND : REQUEST_ADD_USER_ROLE_AND_BIND,
  );
  // An attempt that opens no plant may still leave a relation.
  const [relation, setRelation] = useState<EntityRel | undefined>(
    entityRelId ? {id: entityRelId} : undefined,
  );
  const pageName = isForBusiness ? 'CreateBusinessPage' : 'CreateUserPage';
  return (
    <SavedRole
      {...{navigation, isForBusiness, isSaving}}
      onSave={({roleId, roleName}) =>
        save({plantId, targetId, roleId, relation, knownAs}, (ok, id) => {
          const granted = {...info, roleId, roleName, entityRelId: id};
          if (ok) returnTo(navigation, backTo, {payload: {pageName, info: granted}});
          else if (id) setRelation({id, roleId});
        })
      }
    />
  );
}

function RoleForRelation({
  navigation,
  params: {type, payload},
  close,
}: Purpose<NewRole> & {close: () => void}) {
  const isForBusiness = type === EDIT_ROLE_4_BUSINESS;
  const {save, isSaving} = useSave(isForBusiness ? REQUEST_EDIT_BUSINESS_ROLE : REQUEST_EDIT_USER_ROLE);
  return (
    <SavedRole
      {...{navigation, isForBusiness, isSaving}}
      roleId={payload.roleId}
      onSave={({roleId}) =>
        save({plantId: payload.plantId, relationId: payload.entityRelId, roleId}, ok => ok && close())
      }
    />
  );
}

type SavedRoleProps = {
  navigation: Navigation;
  isForBusiness: boolean;
  isSaving: boolean;
  /** As it is now. Without one the first on offer is chosen. */
  roleId?: RoleId;
  onSave: (role: Role) => void;
};

/** The choice counts once it is saved. */
function SavedRole({navigation, isForBusiness, isSaving, roleId, onSave}: SavedRoleProps) {
  const roles = useRoles(isForBusiness);
  const [chosenId, choose] = useState(roleId);
  const shownId = chosenId ?? roles[0]?.roleId;
  const role = roles.find(one => String(one.roleId) === String(shownId));

  useSaveButton(navigation, {isBusy: isSaving, isActive: role !== undefined}, () => role && onSave(role));
  return (
    <FrozenArea isFrozen={isSaving} style={CommonStyles.container}>
      <RoleList isForBusiness={isForBusiness} chosenId={shownId} onChoose={one => choose(one.roleId)} />
    </FrozenArea>
  );
}

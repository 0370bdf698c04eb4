import {useState} from 'react';
import {closePage} from '@/common/navigation/closePage';
import {postBack, PostType} from '@/common/navigation/postBack';
import type {Navigation, ScreenProps} from '@/common/navigation/rootStack';
import {useSaveButton} from '@/common/screens/useSaveButton';
import type {GrantedAccount, GrantedOrganisation} from '@/domain/parties/boundAccount';
import type {EntityId, EntityRel, RoleId} from '@/domain/parties/services/roleService';
import {openOrReturnTo} from '@/foundation/platform/navigation';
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
import {DisabledArea} from '@/ui/widgets/DisabledArea';
import {RoleList, useStoredRoles} from './RoleList';

const {ADD_ROLE_4_BUSINESS, EDIT_ROLE_4_USER, EDIT_ROLE_4_BUSINESS} = PostType;
type Type<Name extends keyof typeof PostType> = (typeof PostType)[Name];

/** Parameters for returning the selected role to the previous page. */
type RoleSelection = {type?: Type<'ADD_ROLE_4_BUSINESS'>; backTo?: undefined; payload: {roleId?: RoleId}};

/** Parameters for giving a user or an organisation access to a plant, with the selected role. */
type NewGrant = {
  type: Type<'ADD_ROLE_4_USER' | 'ADD_ROLE_4_BUSINESS'>;
  /** The page that receives the user or organisation with the new access. */
  backTo: RouteName;
  payload: {
    plantId: PlantId;
    /** The ID of the user or organisation. */
    targetId: EntityId;
    info: GrantedAccount | GrantedOrganisation;
    /** The ID of the relation with the user or organisation, if there already is one. It has no role yet. */
    entityRelId?: number;
    /** A search for this keyword finds the user or organisation. */
    searchKeyword: string;
  };
};

/** Parameters for changing the role of a relation. */
type NewRole = {
  type: Type<'EDIT_ROLE_4_USER' | 'EDIT_ROLE_4_BUSINESS'>;
  payload: {plantId: PlantId; entityRelId: EntityId; roleId?: RoleId};
};

type RoleListParams = RoleSelection | NewGrant | NewRole;
type PurposeProps<Params> = {navigation: Navigation; params: Params};

const isNewRole = (params: RoleListParams): params is NewRole =>
  params.type === EDIT_ROLE_4_USER || params.type === EDIT_ROLE_4_BUSINESS;

/**
 * A page on which the user selects a role. Depending on its parameters, it gives a user or an organisation access to a
 * plant with this role, changes the role of an existing relation, or returns the role to the previous page.
 */
export function RoleListPage({navigation, route}: ScreenProps<RoleListParams>) {
  const {params} = route;
  const close = () => closePage(navigation, route);
  if (isNewRole(params)) return <RoleChangeForm {...{navigation, params, close}} />;
  if (params.backTo) return <NewAccessForm {...{navigation, params}} />;
  return <RolePicker {...{navigation, params}} />;
}

const RolePicker = ({navigation, params: {type, payload}}: PurposeProps<RoleSelection>) => (
  <RoleList
    isForBusiness={type === ADD_ROLE_4_BUSINESS}
    chosenId={payload.roleId}
    onChoose={role => postBack(navigation, {pageName: 'RoleListPage', role})}
  />
);

function NewAccessForm({navigation, params: {type, backTo, payload}}: PurposeProps<NewGrant>) {
  const {plantId, targetId, entityRelId, info, searchKeyword} = payload;
  const isForBusiness = type === ADD_ROLE_4_BUSINESS;
  const {save, isSaving} = useSave(
    isForBusiness ? REQUEST_ADD_BUSINESS_ROLE_AND_BIND : REQUEST_ADD_USER_ROLE_AND_BIND,
  );
  // A failed attempt may still have created a relation. The next attempt has to use it.
  const [relation, setRelation] = useState<EntityRel | undefined>(
    entityRelId ? {id: entityRelId} : undefined,
  );
  const pageName = isForBusiness ? 'CreateBusinessPage' : 'CreateUserPage';
  return (
    <RoleForm
      {...{navigation, isForBusiness, isSaving}}
      onSave={({roleId, roleName}) =>
        save({plantId, targetId, roleId, relation, searchKeyword}, (ok, id) => {
          const granted = {...info, roleId, roleName, entityRelId: id};
          if (ok) openOrReturnTo(navigation, backTo, {payload: {pageName, info: granted}});
          else if (id) setRelation({id, roleId});
        })
      }
    />
  );
}

function RoleChangeForm({
  navigation,
  params: {type, payload},
  close,
}: PurposeProps<NewRole> & {close: () => void}) {
  const isForBusiness = type === EDIT_ROLE_4_BUSINESS;
  const {save, isSaving} = useSave(isForBusiness ? REQUEST_EDIT_BUSINESS_ROLE : REQUEST_EDIT_USER_ROLE);
  return (
    <RoleForm
      {...{navigation, isForBusiness, isSaving}}
      roleId={payload.roleId}
      onSave={({roleId}) =>
        save({plantId: payload.plantId, relationId: payload.entityRelId, roleId}, ok => ok && close())
      }
    />
  );
}

type RoleFormProps = {
  navigation: Navigation;
  isForBusiness: boolean;
  isSaving: boolean;
  /** The current role. Without it, the first role in the list is selected. */
  roleId?: RoleId;
  onSave: (role: Role) => void;
};

/** A list of roles with a "Save" button in the header. */
function RoleForm({navigation, isForBusiness, isSaving, roleId, onSave}: RoleFormProps) {
  const roles = useStoredRoles(isForBusiness);
  const [chosenId, setChosenId] = useState(roleId);
  const shownId = chosenId ?? roles[0]?.roleId;
  const role = roles.find(one => String(one.roleId) === String(shownId));

  useSaveButton(navigation, {isBusy: isSaving, isActive: role !== undefined}, () => role && onSave(role));
  return (
    <DisabledArea isDisabled={isSaving} style={CommonStyles.container}>
      <RoleList isForBusiness={isForBusiness} chosenId={shownId} onChoose={one => setChosenId(one.roleId)} />
    </DisabledArea>
  );
}

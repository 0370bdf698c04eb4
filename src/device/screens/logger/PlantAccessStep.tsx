/*
 * Shows either a button that opens the page for granting access or a card with the account that
 * has it. The account comes from the page that posts its result back through the route or, failing
 * that, from the plant's list of relations, which is queried after an access event. The posted
 * result wins over the list. The config supplies the texts, pages, requests and removal check, so
 * the same component serves users and organisations. Removing access goes through a confirmation
 * and clears the posted account when the request succeeds.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {usePostBack} from '@/common/navigation/postBack';
import type {Navigation} from '@/common/navigation/rootStack';
import type {BoundAccountInfo, GrantedAccount} from '@/domain/parties/boundAccount';
import {confirmAccessRemoval} from '@/domain/parties/confirmAccessRemoval';
import {parsDefaultRoleNameByRole} from '@/domain/parties/defaultRoles';
import {getUserOrOrganisation} from '@/domain/parties/getUserOrOrganisation';
import {useOpenGrantPage} from '@/domain/parties/useOpenGrantPage';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {i18nt} from '@/foundation/i18n/i18n';
import {EVENT_UPDATE_PLANT_AUTH} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import type {PlantBusinessRelation, PlantUserRelation} from '@/store/records/plantAccess';
import type {PlantId} from '@/store/records/plantListRecord';
import {useQuery} from '@/store/useQuery';
import {useSave} from '@/store/useSave';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {IconButton} from '@/ui/widgets/IconButton';
import {PersonRow} from '@/ui/widgets/PersonRow';
import {SettingCard} from '@/ui/widgets/SettingCard';
import {OptionalStepButton} from './OptionalStepButton';
import type {PlantAccessStepConfig} from './plantAccessSteps';

type PlantAccessStepProps = {
  /**
   * Decides which kind of party this step handles. Its list and unbind requests have to belong to
   * the same kind.
   */
  config: PlantAccessStepConfig;
  plantId: PlantId;
  navigation: Navigation;
  /**
   * The parent screen's route, which other steps may read too.
   */
  route: {params: {payload?: {pageName: string}}};
};

/**
 * The part of an account that the card displays, plus entityRelId, which identifies the relation
 * to remove.
 */
type AccountWithAccess = Pick<GrantedAccount, 'name' | 'photo' | 'roleId' | 'roleName' | 'entityRelId'>;

/** Lets the user give a user or an organisation access to a new plant, and remove this access again. */
export function PlantAccessStep({config, plantId, navigation, route}: PlantAccessStepProps) {
  // Read here just for the check of whether the removal button is shown.
  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);
  const openGrantPage = useOpenGrantPage(navigation);
  const [newAccount, setNewAccount] = useState<AccountWithAccess>();
  const {save: unbind} = useSave(config.unbind);

  usePostBack<{pageName: string; info?: BoundAccountInfo['info']}>(route, ({pageName, info}) => {
    // Two steps can listen to one route. The page name tells whose result it is, so an
    // organisation does not end up in the user step.
    if (info && config.resultPages.some(page => page === pageName)) setNewAccount(toAccount(info));
  });

  // If the user leaves the search page before the access has been saved, that page cannot return the account. It is
  // then loaded from the service.
  const [hasChanged, setChanged] = useState(false);
  // A posted account makes the list unnecessary, so the argument is then undefined. After a
  // removal clears that account, an earlier access event makes it {plantId} again.
  const relations = useQuery(config.list, hasChanged && !newAccount ? {plantId} : undefined);
  // Wrapped as an effect event so that the listener, registered once, reaches the current query
  // instead of the one from the first render.
  const onAccessChange = useEffectEvent(() => {
    setChanged(true);
    // On a second event hasChanged is already true and setting it changes nothing, so the reload
    // is what fetches the new state.
    relations.reload();
  });
  // The empty dependency list means one subscription per mounted step. Its return value serves
  // React as the clean-up.
  useEffect(() => appEventEmitter.addListener(EVENT_UPDATE_PLANT_AUTH, () => onAccessChange()), []);

  // One account is shown even if the list has several: the first that getListedAccount can
  // convert. An empty list gives undefined and therefore the button.
  const account = newAccount ?? relations.data?.data.flatMap(getListedAccount)[0];
  if (!account) {
    return (
      <OptionalStepButton
        icon={config.icon}
        title={i18nt(config.title)}
        text={i18nt(config.text)}
        onPress={() => openGrantPage(config.firstPage, {plantId, backTo: 'PlantAddSucessPage'})}
      />
    );
  }
  const {name, photo, entityRelId, roleId, roleName} = account;
  // An account without entityRelId cannot be unbound, so confirming then does nothing. The card is
  // cleared after success, not in advance, so a failed request leaves the account visible.
  const remove = () => entityRelId && unbind({plantId, entityRelId}, ok => ok && setNewAccount(undefined));
  return (
    <SettingCard>
      <View style={styles.head}>
        <SubText t16 bold style={styles.title}>
          {i18nt(config.doneTitle)}
        </SubText>
        {config.mayRemove(accountType, codeList) && (
          <IconButton
            icon="a-cleanup"
            label={i18nt('all14')}
            iconProps={{size: scaleSize(20), color: ColorPalette.f707487}}
            onPress={() => confirmAccessRemoval(name, config.removalPrompt, remove)}
          />
        )}
      </View>
      <PersonRow
        name={name}
        photo={photo}
        defaultPicture={config.defaultPicture}
        details={
          <SubText t12 color={ColorPalette.f707487}>
            {parsDefaultRoleNameByRole(roleId, roleName)}
          </SubText>
        }
      />
    </SettingCard>
  );
}

function toAccount(info: BoundAccountInfo['info']): AccountWithAccess {
  // Organisations carry orgName and logo where users have name and photo. An organisation with
  // orgName 'Sun' gets name 'Sun', and its other fields are copied along.
  return 'orgName' in info ? {...info, name: info.orgName, photo: info.logo} : info;
}

function getListedAccount(relation: PlantUserRelation | PlantBusinessRelation): AccountWithAccess | [] {
  const party = getUserOrOrganisation(relation);
  // Both the party and the relation record are required: one gives the name to display, the other
  // the role and the id for removal.
  if (!party || !relation.entityRel) return [];
  const {id, roleId, roleName} = relation.entityRel;
  // The spread comes first so that the id and role of this relation take precedence over fields of
  // the party.
  return {...party, entityRelId: id, roleId, roleName};
}

const styles = StyleSheet.create({
  head: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s12, padding: spacing.s16},
  title: {flex: 1},
});

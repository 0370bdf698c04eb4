/** Opens a new plant to somebody. Until "Complete" that can be taken back and done otherwise. */
import {useEffect, useEffectEvent, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {usePostBack} from '@/common/navigation/postBack';
import type {Navigation} from '@/common/navigation/rootStack';
import type {BoundAccount, BoundAccountInfo} from '@/domain/parties/boundAccount';
import {confirmRemoval} from '@/domain/parties/confirmRemoval';
import {parsDefaultRoleNameByRole} from '@/domain/parties/defaultRoles';
import {relatedPartyOf} from '@/domain/parties/relatedParty';
import {useGrantPages} from '@/domain/parties/useGrantPages';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {i18nt} from '@/foundation/i18n/i18n';
import {EVENT_UPDATE_PLANT_AUTH} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import type {PlantBusinessRelation, PlantUserRelation} from '@/store/records/plantAccess';
import type {PlantId} from '@/store/records/plantListRecord';
import {useAnswer} from '@/store/useAnswer';
import {useSave} from '@/store/useSave';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {IconButton} from '@/ui/widgets/IconButton';
import {PersonRow} from '@/ui/widgets/PersonRow';
import {SettingCard} from '@/ui/widgets/SettingCard';
import {AddTile} from './AddTile';
import type {GrantKind} from './grantKinds';

/**
 * The route is shared with the screen that renders this component, so payload may hold a result
 * meant for another part of it.
 */
type FirstGrantProps = {
  kind: GrantKind;
  plantId: PlantId;
  navigation: Navigation;
  route: {params: {payload?: {pageName: string}}};
};

/**
 * The fields that both sources of a grant can supply: the result of a grant page and an entry of
 * the plant's list. entityRelId is what a later removal needs.
 */
type Grant = Pick<BoundAccount, 'name' | 'photo' | 'roleId' | 'roleName' | 'entityRelId'>;

export function FirstGrant({kind, plantId, navigation, route}: FirstGrantProps) {
  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);
  const openGrantPage = useGrantPages(navigation);
  // The grant that a grant page has handed back. It takes precedence over the list and is cleared
  // after a successful removal.
  const [told, setTold] = useState<Grant>();
  const {save: unbind} = useSave(kind.unbind);

  usePostBack<{pageName: string; info?: BoundAccountInfo['info']}>(route, ({pageName, info}) => {
    // Results of other pages arrive through the same route, so pageName must be among this kind's
    // pages. A result without info changes nothing.
    if (info && kind.pages.some(page => page === pageName)) setTold(grantOf(info));
  });

  // Who leaves the search while the plant is being opened is back here before that page could tell.
  const [hasChanged, setChanged] = useState(false);
  // The plant id is passed only after a change event and while no page has handed back a grant.
  // With hasChanged true and told undefined the argument is {plantId}; once told is set it is
  // undefined again.
  const relations = useAnswer(kind.list, hasChanged && !told ? {plantId} : undefined);
  // As an effect event this sees the relations of the latest render, although the listener below
  // is registered once. Setting the flag covers the first event, and reload covers later ones,
  // when the flag is already true.
  const hear = useEffectEvent(() => {
    setChanged(true);
    relations.reload();
  });
  // What addListener returns is handed to React as the clean-up, so the subscription ends with the
  // component.
  useEffect(() => appEventEmitter.addListener(EVENT_UPDATE_PLANT_AUTH, () => hear()), []);

  // Entries that cannot be shown become empty arrays, which flatMap drops. With a first entry
  // lacking entityRel and a complete second one, the second is shown.
  const granted = told ?? relations.data?.data.flatMap(listedGrantOf)[0];
  // This early return has to stay below the hooks, because React needs the same hooks in the same
  // order on each render.
  if (!granted) {
    return (
      <AddTile
        icon={kind.icon}
        title={i18nt(kind.title)}
        text={i18nt(kind.text)}
        onPress={() => openGrantPage(kind.opens, {plantId, backTo: 'PlantAddSucessPage'})}
      />
    );
  }
  const {name, photo, entityRelId, roleId, roleName} = granted;
  // Without an entityRelId no request is sent. If the request fails, told is kept and the card
  // stays.
  const remove = () => entityRelId && unbind({plantId, entityRelId}, ok => ok && setTold(undefined));
  return (
    <SettingCard>
      <View style={styles.head}>
        <SubText t16 bold style={styles.title}>
          {i18nt(kind.doneTitle)}
        </SubText>
        {kind.mayRemove(accountType, codeList) && (
          <IconButton
            icon="a-cleanup"
            label={i18nt('all14')}
            iconProps={{size: scaleSize(20), color: ColorPalette.f707487}}
            onPress={() => confirmRemoval(name, kind.removal, remove)}
          />
        )}
      </View>
      <PersonRow
        name={name}
        photo={photo}
        defaultPicture={kind.defaultPicture}
        details={
          <SubText t12 color={ColorPalette.f707487}>
            {parsDefaultRoleNameByRole(roleId, roleName)}
          </SubText>
        }
      />
    </SettingCard>
  );
}

function grantOf(info: BoundAccountInfo['info']): Grant {
  // An organisation is recognised by its orgName field. The two renamed fields come after the
  // spread, so they win over fields of the same name in info.
  return 'orgName' in info ? {...info, name: info.orgName, photo: info.logo} : info;
}

/**
 * Gives an empty array instead of undefined for an unusable relation, so that flatMap leaves no
 * gap in the result.
 */
function listedGrantOf(relation: PlantUserRelation | PlantBusinessRelation): Grant | [] {
  const party = relatedPartyOf(relation);
  if (!party || !relation.entityRel) return [];
  const {id, roleId, roleName} = relation.entityRel;
  // The relation's own id becomes entityRelId. It and the role follow the spread, so the party
  // cannot override them.
  return {...party, entityRelId: id, roleId, roleName};
}

const styles = StyleSheet.create({
  head: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s12, padding: spacing.s16},
  title: {flex: 1},
});

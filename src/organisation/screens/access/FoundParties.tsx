/** The users or organisations that match a keyword. A press opens the plant to one of them. */
import {useEffect, useEffectEvent} from 'react';
import {StyleSheet, View} from 'react-native';
import type {Navigation} from '@/common/navigation/rootStack';
import {TextWithMatch} from '@/common/screens/search/TextWithMatch';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge, returnTo} from '@/foundation/platform/navigation';
import {partyOf, type FoundParty} from '@/organisation/foundParty';
import {checkIsCanChooseGrantedRole} from '@/rights/organisationRights';
import {useRequiredRight} from '@/rights/useRequiredRight';
import {useAsk} from '@/store/useAsk';
import {useSave} from '@/store/useSave';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {TapShield} from '@/ui/feedback/TapShield';
import {Icon} from '@/ui/icons/Icon';
import {EmptyView} from '@/ui/lists/EmptyView';
import {RefreshListView} from '@/ui/lists/RefreshListView';
import {usePagedList} from '@/ui/lists/usePagedList';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {PersonRow} from '@/ui/widgets/PersonRow';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import type {SearchKind} from './searchKinds';
import type {SearchPartyParams} from './SearchPartyPage';

type FoundPartiesProps = SearchPartyParams & {kind: SearchKind; keyword: string; navigation: Navigation};

export function FoundParties({kind, keyword, plantId, backTo, navigation}: FoundPartiesProps) {
  const ask = useAsk();
  const {save: bind, isSaving} = useSave(kind.bind);
  const mayChooseRole = useRequiredRight(checkIsCanChooseGrantedRole);
  // A failed request answers with undefined instead of an empty page, which keeps a failure
  // distinct from a search without matches. `partyOf` returns an empty list for an incomplete
  // entry and `flatMap` drops it, so a page of 10 entries with one incomplete gives 9 rows.
  const list = usePagedList<FoundParty>({
    load: (page, answer) =>
      ask(kind.search, {keyword, page}, (ok, found) =>
        answer(ok && found ? {...found, rows: found.data.flatMap(partyOf)} : undefined),
      ),
    pageSize: ApiConfig.DEFAULT_LIST_PAGE_SIZE,
    identify: ({id}) => id,
  });

  // On the way back from the roles somebody may have a relation, even where the plant could not be opened.
  const renew = useEffectEvent(list.reload);
  // The effect event calls the `reload` of the latest render, so the listener need not be
  // registered again when the list changes. `addListener` returns the function that removes it,
  // which the effect hands on as its cleanup.
  useEffect(() => navigation.addListener('focus', () => renew()), [navigation]);

  // Chooses the path by what the relation already has. With `{id: 7, roleId: 3}`, the plant is
  // bound to relation 7 at once, and the page is left only if that succeeds. With `{id: 7}` and no
  // role, or with no relation, a role has to be selected first. The role page then gets 7 or
  // undefined as `entityRelId`, so that an existing relation can be used again.
  const openPlantTo = ({id, relation, info, knownAs}: FoundParty) => {
    if (relation?.id && relation.roleId) {
      bind({plantId, entityRelId: relation.id}, ok => {
        if (ok) returnTo(navigation, backTo, {payload: {pageName: kind.pageName, info, plantId}});
      });
    } else if (mayChooseRole()) {
      const payload = {info, plantId, targetId: id, entityRelId: relation?.id, knownAs};
      navigateByMerge(navigation, 'RoleListPage', {type: kind.addRole, backTo, payload});
    }
  };

  // Rows lose their press handler while a binding is being saved, so a second press cannot start
  // another one. The shield gets a new key when `hasRenewalFailed` changes, which makes React
  // mount it afresh.
  return (
    <View style={styles.list}>
      <RefreshListView
        {...list}
        refreshable
        keyExtractor={({id}) => String(id)}
        ItemSeparatorComponent={HorizontalSeparator}
        emptyDataComponent={<EmptyView text={i18nt(kind.nothingFound)} />}
        keyboardShouldPersistTaps="handled"
        renderItem={({item}) => (
          <SubTouchableOpacity onPress={isSaving ? undefined : () => openPlantTo(item)}>
            <PartyRow party={item} kind={kind} keyword={keyword} />
          </SubTouchableOpacity>
        )}
      />
      {/* They come under fingers that have just chosen an earlier search, and a bar above them moves them. */}
      {list.data.length > 0 && <TapShield key={String(list.hasRenewalFailed)} />}
    </View>
  );
}

type PartyRowProps = {party: FoundParty; kind: SearchKind; keyword: string};

function PartyRow({party: {name, picture, info}, kind, keyword}: PartyRowProps) {
  // A missing phone number or e-mail address arrives as an empty string, not as undefined. The
  // placeholder therefore needs `||`, because `??` would let the empty text through.
  const contact = (text: string) => (
    <TextWithMatch t12 color={ColorPalette.f707487} text={text || Constant.NO_DATA_SHOW} keyword={keyword} />
  );
  return (
    <PersonRow
      name={<TextWithMatch t14 text={name || Constant.NO_DATA_SHOW} keyword={keyword} />}
      photo={picture}
      defaultPicture={kind.defaultPicture}
      details={
        kind.hasContacts && (
          <>
            {contact(info.phone)}
            {contact(info.email)}
          </>
        )
      }
    >
      <Icon name="create-station" size={scaleSize(20)} color={ThemePalette.themeColor} />
    </PersonRow>
  );
}

const styles = StyleSheet.create({list: {flex: 1}});

/*
 * Lists the search results for one keyword page by page and turns a press on a row into access to
 * the plant. The `kind` object supplies what differs between users and organisations: the search
 * and bind requests, the texts, the picture and the role list. A pressed row takes one of two
 * paths: a result that already has a relation with a role is bound at once, and for others the
 * role page opens first, if the account may choose a role. Either path hands `backTo` on, so that
 * the page named there can receive the outcome.
 */
import {useEffect, useEffectEvent} from 'react';
import {StyleSheet, View} from 'react-native';
import type {Navigation} from '@/common/navigation/rootStack';
import {HighlightedText} from '@/common/screens/search/HighlightedText';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge, openOrReturnTo} from '@/foundation/platform/navigation';
import {type FoundUserOrOrganisation, parseSearchResult} from '@/organisation/foundUserOrOrganisation';
import {checkIsCanSelectRole} from '@/rights/organisationRights';
import {usePermissionCheck} from '@/rights/usePermissionCheck';
import {useRequest} from '@/store/useRequest';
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
import type {UserOrOrganisationSearchOptions} from './userAndOrganisationSearchOptions';
import type {UserOrOrganisationSearchParams} from './UserOrOrganisationSearchPage';

type ResultsProps = UserOrOrganisationSearchParams & {
  kind: UserOrOrganisationSearchOptions;
  keyword: string;
  navigation: Navigation;
};

/** The users or organisations that match a keyword. A press on one of them gives them access to the plant. */
export function UserOrOrganisationResults({kind, keyword, plantId, backTo, navigation}: ResultsProps) {
  const request = useRequest();
  const {save: bind, isSaving} = useSave(kind.bind);
  const mayChooseRole = usePermissionCheck(checkIsCanSelectRole);
  const list = usePagedList<FoundUserOrOrganisation>({
    // A failed or empty response is passed on as undefined, which keeps a failure distinct from a
    // successful page without rows. `flatMap` lets the parser return an array for a record, so a
    // record that gives an empty array adds no row.
    load: (page, onResult) =>
      request(kind.search, {keyword, page}, (ok, found) =>
        onResult(ok && found ? {...found, rows: found.data.flatMap(parseSearchResult)} : undefined),
      ),
    pageSize: ApiConfig.DEFAULT_LIST_PAGE_SIZE,
    identify: ({id}) => id,
  });

  // The user may return from the role page after a failed attempt to give access. Reload the list even then, because
  // the service may have created a relation.
  const reload = useEffectEvent(list.reload);
  // `addListener` returns the function that unsubscribes, and the effect returns it as its
  // cleanup. Because `reload` is an effect event, the listener calls the latest `list.reload`
  // without subscribing again on each render.
  useEffect(() => navigation.addListener('focus', () => reload()), [navigation]);

  const giveAccess = ({id, relation, info, searchKeyword}: FoundUserOrOrganisation) => {
    // Both ids are needed to bind directly. A relation with an id but no role takes the other
    // branch, which still passes the relation's id along as `entityRelId`.
    if (relation?.id && relation.roleId) {
      bind({plantId, entityRelId: relation.id}, ok => {
        // Leaves the page only after a successful bind. After a failure the results stay on
        // screen, so the user can press again.
        if (ok) openOrReturnTo(navigation, backTo, {payload: {pageName: kind.pageName, info, plantId}});
      });
    } else if (mayChooseRole()) {
      const payload = {info, plantId, targetId: id, entityRelId: relation?.id, searchKeyword};
      navigateByMerge(navigation, 'RoleListPage', {type: kind.roleListType, backTo, payload});
    }
  };

  // While a bind is in progress the rows have no press handler, so a second press cannot start
  // another one. The key of `TapShield` changes with `hasReloadFailed`, which makes React mount a
  // new shield at that moment.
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
          <SubTouchableOpacity onPress={isSaving ? undefined : () => giveAccess(item)}>
            <ResultRow result={item} kind={kind} keyword={keyword} />
          </SubTouchableOpacity>
        )}
      />
      {/* Results may appear, or move, just as the user taps. Ignore taps for 300 ms, so that nobody is given access by
          accident. */}
      {list.data.length > 0 && <TapShield key={String(list.hasReloadFailed)} />}
    </View>
  );
}

type ResultRowProps = {
  result: FoundUserOrOrganisation;
  kind: UserOrOrganisationSearchOptions;
  keyword: string;
};

function ResultRow({result: {name, picture, info}, kind, keyword}: ResultRowProps) {
  // `||` also replaces an empty string, not just a missing value, with the text for absent data.
  const contact = (text: string) => (
    <HighlightedText
      t12
      color={ColorPalette.f707487}
      text={text || Constant.NO_DATA_SHOW}
      keyword={keyword}
    />
  );
  return (
    <PersonRow
      name={<HighlightedText t14 text={name || Constant.NO_DATA_SHOW} keyword={keyword} />}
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

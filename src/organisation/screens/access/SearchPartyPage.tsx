/** Finds a user or an organisation that exists already, and opens a plant to them. */
import type {ScreenProps} from '@/common/navigation/rootStack';
import {SearchPage} from '@/common/screens/search/SearchPage';
import {i18nt} from '@/foundation/i18n/i18n';
import type {RouteName} from '@/foundation/platform/routes';
import type {PlantId} from '@/store/records/plantListRecord';
import {FoundParties} from './FoundParties';
import {searchKinds, type SearchKind} from './searchKinds';

export type SearchPartyParams = {
  plantId: PlantId;
  /** The page that hears to whom the plant has been opened. */
  backTo: RouteName;
};

const searchFor = (kind: SearchKind) =>
  function SearchPartyPage({navigation, route}: ScreenProps<SearchPartyParams>) {
    return (
      <SearchPage historyKey={kind.historyKey} placeholder={i18nt(kind.placeholder)}>
        {keyword => <FoundParties {...route.params} {...{kind, keyword, navigation}} />}
      </SearchPage>
    );
  };

export const SearchUserPage = searchFor(searchKinds.user);
export const SearchBusinessPage = searchFor(searchKinds.business);

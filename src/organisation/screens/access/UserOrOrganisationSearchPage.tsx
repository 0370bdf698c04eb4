import type {ScreenProps} from '@/common/navigation/rootStack';
import {SearchPage} from '@/common/screens/search/SearchPage';
import {i18nt} from '@/foundation/i18n/i18n';
import type {RouteName} from '@/foundation/platform/routes';
import type {PlantId} from '@/store/records/plantListRecord';
import {
  userAndOrganisationSearchOptions,
  type UserOrOrganisationSearchOptions,
} from './userAndOrganisationSearchOptions';
import {UserOrOrganisationResults} from './UserOrOrganisationResults';

export type UserOrOrganisationSearchParams = {
  plantId: PlantId;
  /** The page that receives the user or organisation with the new access. */
  backTo: RouteName;
};

/** Creates a page that searches for existing users or organisations, and gives them access to a plant. */
const createSearchPage = (kind: UserOrOrganisationSearchOptions) =>
  function UserOrOrganisationSearchPage({navigation, route}: ScreenProps<UserOrOrganisationSearchParams>) {
    return (
      <SearchPage historyKey={kind.historyKey} placeholder={i18nt(kind.placeholder)}>
        {keyword => <UserOrOrganisationResults {...route.params} {...{kind, keyword, navigation}} />}
      </SearchPage>
    );
  };

export const SearchUserPage = createSearchPage(userAndOrganisationSearchOptions.user);
export const SearchBusinessPage = createSearchPage(userAndOrganisationSearchOptions.business);

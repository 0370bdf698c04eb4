/*
 * Shows the organisation's logo and details, and leads to the form that edits them. The data comes
 * from `useOwnOrganisation`, and the permission from the store.
 */
import type {ScreenProps} from '@/common/navigation/rootStack';
import {CardPage} from '@/common/screens/CardPage';
import {unlessDemoAccount} from '@/common/unlessDemoAccount';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {checkIsCanEditBusinessInfo} from '@/rights/organisationRights';
import {useAppSelector} from '@/store/hooks';
import {LoadingOrRetry} from '@/ui/lists/LoadingOrRetry';
import {SettingCard} from '@/ui/widgets/SettingCard';
import {SettingItem} from '@/ui/widgets/SettingItem';
import {LogoRow} from './LogoRow';
import {OrganisationDetailsCard} from './OrganisationDetailsCard';
import {useOwnOrganisation} from './useOwnOrganisation';

/**
 * The page with the data of the user's organisation. Users with the permission can change the logo, and open the form
 * for the other fields.
 */
export function BusinessInfoPage({navigation}: ScreenProps) {
  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);
  // One check governs both ways to edit: whether the logo row can be pressed, and whether the row
  // that opens the form is there at all.
  const mayEdit = checkIsCanEditBusinessInfo(accountType, codeList);
  const {organisation, isComplete, hasFailed, reload} = useOwnOrganisation();

  // The logo row does not wait for `isComplete`, so `organisation` has to be an object even while
  // loading. The details do wait, and until then their place is taken by the loading state or the
  // retry.
  return (
    <CardPage>
      <SettingCard>
        <LogoRow logo={organisation.logo} mayEdit={mayEdit} />
        {mayEdit && (
          <SettingItem
            leftTitle={i18nt('user77')}
            onPress={unlessDemoAccount(() => navigateByMerge(navigation, 'BusinessRegisterPage'))}
          />
        )}
      </SettingCard>
      {isComplete ? (
        <OrganisationDetailsCard organisation={organisation} />
      ) : (
        <LoadingOrRetry hasFailed={hasFailed} reload={reload} />
      )}
    </CardPage>
  );
}

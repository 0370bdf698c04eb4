import type {ScreenProps} from '@/common/navigation/rootStack';
import {CardPage} from '@/common/screens/CardPage';
import {unlessDemonstration} from '@/common/unlessDemonstration';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {checkIsCanEditBusinessInfo} from '@/rights/organisationRights';
import {useAppSelector} from '@/store/hooks';
import {OnItsWay} from '@/ui/lists/OnItsWay';
import {SettingCard} from '@/ui/widgets/SettingCard';
import {SettingItem} from '@/ui/widgets/SettingItem';
import {LogoRow} from './LogoRow';
import {OrganisationFacts} from './OrganisationFacts';
import {useOwnOrganisation} from './useOwnOrganisation';

/**
 * The record of the user's organisation. With the permission, the user can change the logo and open the form for the
 * other fields.
 */
export function BusinessInfoPage({navigation}: ScreenProps) {
  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);
  const mayEdit = checkIsCanEditBusinessInfo(accountType, codeList);
  const {organisation, isComplete, hasFailed, reload} = useOwnOrganisation();

  return (
    <CardPage>
      <SettingCard>
        <LogoRow logo={organisation.logo} mayEdit={mayEdit} />
        {mayEdit && (
          <SettingItem
            leftTitle={i18nt('user77')}
            onPress={unlessDemonstration(() => navigateByMerge(navigation, 'BusinessRegisterPage'))}
          />
        )}
      </SettingCard>
      {isComplete ? (
        <OrganisationFacts organisation={organisation} />
      ) : (
        <OnItsWay hasFailed={hasFailed} reload={reload} />
      )}
    </CardPage>
  );
}

/** The organisation that the user acts for. Those who may can change its logo, and open what it is registered with. */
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

export function BusinessInfoPage({navigation}: ScreenProps) {
  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);
  const mayEdit = checkIsCanEditBusinessInfo(accountType, codeList);
  const {organisation, isWhole, hasFailed, reload} = useOwnOrganisation();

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
      {isWhole ? (
        <OrganisationFacts organisation={organisation} />
      ) : (
        <OnItsWay hasFailed={hasFailed} reload={reload} />
      )}
    </CardPage>
  );
}

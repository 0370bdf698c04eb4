/** Who the user is to others: picture and name and, for a member, the role in the organisation. */
import type {ScreenProps} from '@/common/navigation/rootStack';
import {choosePicture} from '@/common/phone/pictures';
import {CardPage} from '@/common/screens/CardPage';
import {unlessDemonstration} from '@/common/unlessDemonstration';
import {parsDefaultRoleNameByRole} from '@/domain/parties/defaultRoles';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {REQUEST_EDIT_USER_AVATAR} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import {useSave} from '@/store/useSave';
import {Avatar} from '@/ui/widgets/Avatar';
import {SettingCard} from '@/ui/widgets/SettingCard';
import {SettingItem} from '@/ui/widgets/SettingItem';
import {useFreshUser} from './useFreshUser';

/** Of the square that the picture is cut to, in pixels. */
const SIDE = 400;

export function AccountInfoPage({navigation}: ScreenProps) {
  const userInfo = useFreshUser();
  const organisation = useAppSelector(state => state.mine.organization);
  const isMember = useAppSelector(state => checkAccountIsBusiness(state.permissionInfo.accountType));
  const {save, isSaving} = useSave(REQUEST_EDIT_USER_AVATAR);

  const changePicture = async () => {
    const picture = await choosePicture({width: SIDE, height: SIDE});
    if (picture) save({...picture, isShowLoading: true});
  };

  return (
    <CardPage>
      <SettingCard>
        <SettingItem
          leftTitle={i18nt('me3')}
          rightElement={<Avatar picture={userInfo.photo} />}
          isBusy={isSaving}
          onPress={unlessDemonstration(() => void changePicture())}
        />
        <SettingItem
          leftTitle={i18nt('user83')}
          rightValue={userInfo.name}
          numberOfLines={3}
          onPress={unlessDemonstration(() => navigateByMerge(navigation, 'ChangeNamePage'))}
        />
      </SettingCard>
      {isMember && (
        <SettingCard>
          <SettingItem
            leftTitle={i18nt('manage237')}
            rightValue={parsDefaultRoleNameByRole(userInfo.roleId, userInfo.roleName)}
            numberOfLines={2}
            isShowArrow={false}
          />
          <SettingItem
            leftTitle={i18nt('device346')}
            rightValue={organisation.name}
            numberOfLines={3}
            isShowArrow={false}
          />
        </SettingCard>
      )}
    </CardPage>
  );
}

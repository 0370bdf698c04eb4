/*
 * Builds the page from the user in the store, so a saved change appears once the store is updated.
 * Pressing the avatar picks a picture and sends it through `useSave` without leaving the page,
 * while the name is edited on `ChangeNamePage`. Both handlers are wrapped in `unlessDemoAccount`.
 * The rows for role and organisation have neither a handler nor an arrow, as they are only for
 * reading.
 */
import type {ScreenProps} from '@/common/navigation/rootStack';
import {choosePicture} from '@/common/phone/pictures';
import {CardPage} from '@/common/screens/CardPage';
import {unlessDemoAccount} from '@/common/unlessDemoAccount';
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
import {useUpToDateUser} from './useUpToDateUser';

/** Width and height of the cropped image, in pixels. */
const AVATAR_SIZE = 400;

/**
 * Shows the user's avatar and name, which can be changed here. In an organisation view, it also shows the role and the
 * organisation.
 */
export function AccountInfoPage({navigation}: ScreenProps) {
  // Gives the stored user at once and requests a new copy at each focus, so the page may show
  // older values first and then render again.
  const userInfo = useUpToDateUser();
  const organisation = useAppSelector(state => state.mine.organization);
  // The check runs inside the selector, so this line causes a new render only if its result
  // changes, not for each new account type.
  const isMember = useAppSelector(state => checkAccountIsBusiness(state.permissionInfo.accountType));
  // Marks just the avatar row as busy; the rest of the page stays usable during the upload.
  const {save, isSaving} = useSave(REQUEST_EDIT_USER_AVATAR);

  const changePicture = async () => {
    // The same constant is passed twice to ask for a square, 400 by 400.
    const picture = await choosePicture({width: AVATAR_SIZE, height: AVATAR_SIZE});
    // Without a picture nothing is sent and the old avatar stays. Otherwise the fields of the
    // picture are spread into the payload, next to `isShowLoading`.
    if (picture) save({...picture, isShowLoading: true});
  };

  return (
    <CardPage>
      <SettingCard>
        <SettingItem
          leftTitle={i18nt('me3')}
          rightElement={<Avatar picture={userInfo.photo} />}
          isBusy={isSaving}
          onPress={unlessDemoAccount(() => void changePicture())}
        />
        <SettingItem
          leftTitle={i18nt('user83')}
          rightValue={userInfo.name}
          numberOfLines={3}
          onPress={unlessDemoAccount(() => navigateByMerge(navigation, 'ChangeNamePage'))}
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

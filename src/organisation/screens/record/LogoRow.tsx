import {StyleSheet} from 'react-native';
import {choosePicture} from '@/common/phone/pictures';
import {unlessDemoAccount} from '@/common/unlessDemoAccount';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {REQUEST_EDIT_BUSINESS_LOGO} from '@/store/actionTypes';
import {useSave} from '@/store/useSave';
import {Avatar} from '@/ui/widgets/Avatar';
import {SettingItem} from '@/ui/widgets/SettingItem';

/** The maximum width and height of the logo, in pixels. */
const MAX_SIZE = 400;

/** The logo of the organisation. Users with the permission can press the row to select a new image. */
export function LogoRow({logo, mayEdit}: {logo?: string; mayEdit: boolean}) {
  const {save, isSaving} = useSave(REQUEST_EDIT_BUSINESS_LOGO);
  const change = async () => {
    const picture = await choosePicture({width: MAX_SIZE, height: MAX_SIZE});
    if (picture) save({...picture, isShowLoading: true});
  };
  return (
    <SettingItem
      leftTitle={i18nt('manage341')}
      rightElement={
        <Avatar
          picture={logo}
          defaultPicture={Constant.DEFAULT_IMAGE.BUSINESS_LOGO}
          size={48}
          style={isSaving && styles.replaced}
        />
      }
      isShowArrow={mayEdit}
      onPress={mayEdit && !isSaving ? unlessDemoAccount(() => void change()) : undefined}
    />
  );
}

const styles = StyleSheet.create({replaced: {opacity: 0.5}});

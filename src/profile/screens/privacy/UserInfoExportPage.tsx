/*
 * Reads the user from the store and lists photo, name, e-mail address, phone number and username
 * as rows without arrows, so they serve for viewing only. The button below leads to the page where
 * the export is requested; nothing is sent from here. Because the values come through the
 * selector, the rows follow a change of the account in the store.
 */
import {StyleSheet} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {CardPage} from '@/common/screens/CardPage';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {useAppSelector} from '@/store/hooks';
import {spacing} from '@/theme/spacing';
import {ActiveButton} from '@/ui/widgets/ActiveButton';
import {Avatar} from '@/ui/widgets/Avatar';
import {SettingCard} from '@/ui/widgets/SettingCard';
import {SettingItem} from '@/ui/widgets/SettingItem';

/** Shows the user's personal data, and opens the page that exports them. */
export function UserInfoExportPage({navigation}: ScreenProps) {
  const {photo, name, email, phoneNumber, username} = useAppSelector(state => state.mine.userInfo);
  // Shared by the text rows, with "unbind" as their hint. Props written after the spread win,
  // which is how the name row replaces the hint by an empty one.
  const valueProps = {isShowArrow: false, numberOfLines: 2, rightHint: i18nt('unbind')};
  // The phone row depends on `Constant.IS_NEED_PHONE`; where that is false, the number is left out
  // even if the account has one.
  return (
    <CardPage>
      <SettingCard>
        <SettingItem
          leftTitle={i18nt('me3')}
          rightElement={<Avatar picture={photo} size={32} />}
          isShowArrow={false}
        />
        <SettingItem {...valueProps} leftTitle={i18nt('user83')} rightValue={name} rightHint="" />
        <SettingItem {...valueProps} leftTitle={i18nt('plant_detail260')} rightValue={email} />
        {Constant.IS_NEED_PHONE && (
          <SettingItem {...valueProps} leftTitle={i18nt('plant_detail259')} rightValue={phoneNumber} />
        )}
        <SettingItem {...valueProps} leftTitle={i18nt('loginpage_6')} rightValue={username} />
      </SettingCard>
      <ActiveButton
        title={i18nt('personal_info_export')}
        onPress={() => navigateByMerge(navigation, 'UserInfoExportEmailPage')}
        style={styles.button}
      />
    </CardPage>
  );
}

/**
 * Sets the button apart from the card above it.
 */
const styles = StyleSheet.create({button: {marginTop: spacing.s12}});

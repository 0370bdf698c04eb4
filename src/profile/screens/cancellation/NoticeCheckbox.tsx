import {StyleSheet} from 'react-native';
import {AgreementRow} from '@/common/forms/AgreementRow';
import type {Navigation} from '@/common/navigation/rootStack';
import {openLink} from '@/common/phone/links';
import {getAccountLogoutIntroduceByLocal} from '@/foundation/config/documents';
import {i18nt} from '@/foundation/i18n/i18n';
import {getSpaceBefore} from '@/foundation/i18n/separators';
import {ColorPalette} from '@/theme/palette';
import {setFontSize} from '@/theme/screen';
import {SubText} from '@/ui/text/SubText';

type NoticeCheckboxProps = {isChecked: boolean; onPress: () => void; navigation: Navigation};

/** A checkbox with which the user accepts the notice about deleting an account, and a link to that notice. */
export function NoticeCheckbox({isChecked, onPress, navigation}: NoticeCheckboxProps) {
  const agreement = i18nt('logout_account_tip_click_and_agree');
  const notice = i18nt('logout_account_agreement');
  const openNotice = () =>
    void openLink({url: getAccountLogoutIntroduceByLocal(), navigation, title: notice});
  return (
    <AgreementRow isChecked={isChecked} label={agreement} onPress={onPress}>
      <SubText t13 color={ColorPalette.f707487} style={styles.text} onPress={onPress}>
        {agreement}
        {getSpaceBefore(notice)}
        <SubText theme accessibilityRole="link" onPress={openNotice} style={styles.link}>
          {notice}
        </SubText>
      </SubText>
    </AgreementRow>
  );
}

const styles = StyleSheet.create({
  text: {lineHeight: setFontSize(20)},
  // Underlined, so that users who cannot distinguish the colours can see the link.
  link: {fontSize: setFontSize(13), textDecorationLine: 'underline'},
});

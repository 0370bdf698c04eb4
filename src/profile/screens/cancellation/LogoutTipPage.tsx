import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import type {MessageKey} from '@/catalogue';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {CardPage} from '@/common/screens/CardPage';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {withColon} from '@/foundation/i18n/separators';
import {withAppName} from '@/foundation/i18n/withAppName';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {REQUEST_CHECK_LOGOUT_CONDITION} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import {useSave} from '@/store/useSave';
import {ColorPalette} from '@/theme/palette';
import {setFontSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Dialog} from '@/ui/dialogs/Dialog';
import {PageHeading} from '@/ui/text/PageHeading';
import {SubText} from '@/ui/text/SubText';
import {ActiveButton} from '@/ui/widgets/ActiveButton';
import {cancellationConditions} from './cancellationConditions';
import {ConditionList} from './ConditionList';
import {NoticeCheckbox} from './NoticeCheckbox';
import {WarningCard} from './WarningCard';

type DeletionWarning = {title: MessageKey; reminder: MessageKey};

const userWarning: DeletionWarning = {
  title: 'logout_account_tip_section1_subtext_normal',
  reminder: 'logout_account_tip_section1_sub_tip1',
};
const adminWarnings: DeletionWarning[] = [
  {title: 'logout_account_tip_section1_subtext1', reminder: 'logout_account_tip_section1_sub_tip1'},
  {title: 'logout_account_tip_section1_subtext2', reminder: 'logout_account_tip_section1_sub_tip2'},
];

/**
 * Lists the data that are deleted with the account, and the conditions that it has to meet. Opens `LogoutPage` after
 * the user has agreed and confirmed.
 */
export function LogoutTipPage({navigation}: ScreenProps) {
  const userId = useAppSelector(state => state.mine.userInfo.id);
  const adminId = useAppSelector(state => state.mine.organization.adminId);
  const isAdmin = Boolean(userId) && String(userId) === String(adminId);
  const [hasAgreed, setAgreed] = useState(false);
  const {save: check, isSaving: isChecking} = useSave(REQUEST_CHECK_LOGOUT_CONDITION);

  const checkConditions = () =>
    check({userId: userId ?? '', isShowLoading: true}, (ok, conditionResult) => {
      // The user may have opened the notice in the meantime.
      if (ok && conditionResult && navigation.isFocused()) {
        navigateByMerge(navigation, 'LogoutPage', {conditionResult});
      }
    });
  const confirm = () => {
    if (!hasAgreed) return showToast(i18nt('toast_argee_tips'));
    Dialog.showConfirmDialogOrigin({
      title: i18nt('alert_level_1'),
      content: i18nt('alert_log_out_tips'),
      positiveClickStr: i18nt('alert_log_out'),
      negativeClickStr: i18nt('alert_cancel'),
      positiveClick: checkConditions,
      negativeClick: () => undefined,
      canCancelByBackKey: false,
    });
  };

  return (
    <CardPage>
      <PageHeading>{withAppName('logout_account_tip_title')}</PageHeading>
      <WarningCard title={i18nt('logout_account_tip_section_title_1')}>
        {(isAdmin ? adminWarnings : [userWarning]).map(({title, reminder}) => (
          <View key={title} style={styles.warning}>
            <SubText t14 style={styles.text}>
              {withAppName(title)}
            </SubText>
            <SubText t13 color={ColorPalette.f707487} style={styles.text}>
              {i18nt(reminder)}
            </SubText>
          </View>
        ))}
      </WarningCard>
      <WarningCard title={withColon(i18nt('logout_account_tip_section_title_2'))}>
        <ConditionList
          conditions={cancellationConditions.filter(condition => isAdmin || !condition.isAdminOnly)}
        />
      </WarningCard>
      <NoticeCheckbox isChecked={hasAgreed} onPress={() => setAgreed(!hasAgreed)} navigation={navigation} />
      <ActiveButton title={i18nt('confirm_logout_account')} isActive={!isChecking} onPress={confirm} />
    </CardPage>
  );
}

const styles = StyleSheet.create({
  warning: {gap: spacing.s4},
  text: {lineHeight: setFontSize(20)},
});

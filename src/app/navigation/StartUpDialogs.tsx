import {ModalNotice} from '@/account/screens/ModalNotice';
import {ModalProtocol} from '@/account/screens/ModalProtocol';
import {createUpgradeDialogProps, saveShownUpgradeIds} from '@/account/upgradeDialog';
import {openLink} from '@/common/phone/links';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByRoot} from '@/foundation/platform/navigation';
import {saveHasAgreeProtocolWhenNotLogin, saveIsNeedShowProtocol4Local} from '@/foundation/storage/consent';
import {saveShownNoticesIds} from '@/foundation/storage/notices';
import {getWholeToken} from '@/foundation/storage/tokens';
import {addHttpsScheme} from '@/foundation/text/links';
import {
  REQUEST_PUBLIC_SERVICES,
  REQUEST_READ_PRIVACY_AND_PUBLIC_SERVICES,
  UPDATE_COMMON,
} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {useSave} from '@/store/useSave';
import {ConfirmDialog} from '@/ui/dialogs/ConfirmDialog';
import {ErrorBoundary} from '@/ui/feedback/ErrorBoundary';

/**
 * Logs the error if a choice of the user cannot be stored. The choice is valid until the next start, when the dialog
 * may appear again.
 */
const storeSafely = (saving: Promise<void>) =>
  saving.catch(failure => console.warn('A choice of the user could not be stored.', failure));

/**
 * The dialogs that appear one after another when the application has started. Each has its own error boundary, so that
 * unexpected data from the service affects only one of them.
 */
export const StartUpDialogs = () =>
  [ConsentDialog, AnnouncementDialog, UpgradeDialog, PasswordWarningDialog].map((Notice, index) => (
    <ErrorBoundary key={index}>
      <Notice />
    </ErrorBoundary>
  ));

function ConsentDialog() {
  const dispatch = useAppDispatch();
  const isVisible = useAppSelector(state => state.common.canShowPrivacyPolicy);
  const {save: sendAgreement, isSaving: isSending} = useSave(REQUEST_READ_PRIVACY_AND_PUBLIC_SERVICES);

  const agree = async () => {
    if (await getWholeToken()) {
      await storeSafely(saveIsNeedShowProtocol4Local(false));
      return sendAgreement({});
    }
    await storeSafely(saveHasAgreeProtocolWhenNotLogin(true));
    dispatch({type: UPDATE_COMMON, payload: {canShowPrivacyPolicy: false}});
    await storeSafely(saveIsNeedShowProtocol4Local(false));
    dispatch({type: REQUEST_PUBLIC_SERVICES, payload: {isNeedCheckArea: true}});
  };

  return <ModalProtocol isVisible={isVisible} isBusy={isSending} onAgree={agree} />;
}

function AnnouncementDialog() {
  const dispatch = useAppDispatch();
  const isVisible = useAppSelector(state => state.common.canNoticeDialogShow);
  const announcement = useAppSelector(state => state.common.announcement);

  /** Marks the announcement as shown today, and requests the next dialog. */
  const showNextDialog = async () => {
    await storeSafely(saveShownNoticesIds(announcement.announcementId));
    dispatch({type: REQUEST_PUBLIC_SERVICES});
  };
  const close = () => {
    dispatch({type: UPDATE_COMMON, payload: {canNoticeDialogShow: false}});
    void showNextDialog();
  };
  const openLinkAndClose = async (link: string | undefined) => {
    dispatch({type: UPDATE_COMMON, payload: {canNoticeDialogShow: false}});
    // If the link cannot be opened, the user has not read the announcement, so it may appear again.
    const isOpened = !link || (await openLink({url: addHttpsScheme(link), title: announcement.title}));
    if (isOpened) await showNextDialog();
  };

  return (
    <ModalNotice
      visible={isVisible}
      {...announcement}
      onClickAction={() => openLinkAndClose(announcement.buttonLink)}
      onSubClickAction={() => openLinkAndClose(announcement.subButtonLink)}
      onClose={close}
    />
  );
}

function UpgradeDialog() {
  const isVisible = useAppSelector(state => state.common.canAppUpgradeDialogShow);
  const appNewVersion = useAppSelector(state => state.common.appNewVersion);
  return (
    <ConfirmDialog
      visible={isVisible}
      {...createUpgradeDialogProps({
        appNewVersion,
        closeCallback: () => void saveShownUpgradeIds(appNewVersion.id),
      })}
    />
  );
}

/** On these pages, the user is already changing the password, or is not signed in. */
const PAGES_WITHOUT_PASSWORD_WARNING = ['ChangePasswordPage', 'LoginPage'];

function PasswordWarningDialog() {
  const dispatch = useAppDispatch();
  const isDue = useAppSelector(state => state.common.canShowSafetyRiskTips);
  const page = useAppSelector(state => state.navigation.currentName);

  const close = () => dispatch({type: UPDATE_COMMON, payload: {canShowSafetyRiskTips: false}});
  return (
    <ConfirmDialog
      visible={isDue && !PAGES_WITHOUT_PASSWORD_WARNING.includes(page)}
      title={i18nt('saftey_tips_1')}
      content={i18nt('saftey_tips_2')}
      negativeClickStr={i18nt('saftey_tips_3')}
      positiveClickStr={i18nt('saftey_tips_4')}
      negativeClick={close}
      positiveClick={() => {
        close();
        navigateByRoot('ChangePasswordPage');
      }}
    />
  );
}

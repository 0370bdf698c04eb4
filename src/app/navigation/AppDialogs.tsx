/** The notices that the start-up dialog chain raises, above every screen. One flag each. */
import {ModalNotice} from '@/account/screens/ModalNotice';
import {ModalProtocol} from '@/account/screens/ModalProtocol';
import {createUpgradeDialogProps, saveShownUpgradeIds} from '@/account/upgrade';
import {openLink} from '@/common/phone/links';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByRoot} from '@/foundation/platform/navigation';
import {saveHasAgreeProtocolWhenNotLogin, saveIsNeedShowProtocol4Local} from '@/foundation/storage/consent';
import {saveShownNoticesIds} from '@/foundation/storage/notices';
import {getWholeToken} from '@/foundation/storage/tokens';
import {withSecureScheme} from '@/foundation/text/links';
import {
  REQUEST_PUBLIC_SERVICES,
  REQUEST_READ_PRIVACY_AND_PUBLIC_SERVICES,
  UPDATE_COMMON,
} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {useSave} from '@/store/useSave';
import {ConfirmDialog} from '@/ui/dialogs/ConfirmDialog';
import {ErrorBoundary} from '@/ui/feedback/ErrorBoundary';

/** An answer that the phone cannot keep is asked for again another time. Now it still counts. */
const kept = (saving: Promise<void>) =>
  saving.catch(failure => console.warn('An answer could not be kept.', failure));

/** One that the service has filled oddly costs nothing but itself. */
export const AppDialogs = () =>
  [ConsentDialog, AnnouncementDialog, UpgradeDialog, SafetyTip].map((Notice, index) => (
    <ErrorBoundary key={index}>
      <Notice />
    </ErrorBoundary>
  ));

/**
 * Where the consent is recorded depends on the token: with one, it is sent to the service; without
 * one, it is kept on the phone and the start-up requests go on.
 */
function ConsentDialog() {
  const dispatch = useAppDispatch();
  const isVisible = useAppSelector(state => state.common.canShowPrivacyPolicy);
  const {save: deliver, isSaving: isDelivering} = useSave(REQUEST_READ_PRIVACY_AND_PUBLIC_SERVICES);

  const agree = async () => {
    // This branch does not clear `canShowPrivacyPolicy` itself. `isBusy` is set while the consent
    // is being delivered.
    if (await getWholeToken()) {
      await kept(saveIsNeedShowProtocol4Local(false));
      return deliver({});
    }
    // `kept` turns a failed write into a warning, so the steps below still run. Without it, a
    // rejected write would leave the dialog open.
    await kept(saveHasAgreeProtocolWhenNotLogin(true));
    dispatch({type: UPDATE_COMMON, payload: {canShowPrivacyPolicy: false}});
    await kept(saveIsNeedShowProtocol4Local(false));
    dispatch({type: REQUEST_PUBLIC_SERVICES, payload: {isNeedCheckArea: true}});
  };

  return <ModalProtocol isVisible={isVisible} isBusy={isDelivering} onAgree={agree} />;
}

/**
 * Both ways out hide the notice first. Closing it then runs `finish` in any case, whereas
 * following a link does so only if there is no link or if it was opened.
 */
function AnnouncementDialog() {
  const dispatch = useAppDispatch();
  const isVisible = useAppSelector(state => state.common.canNoticeDialogShow);
  const announcement = useAppSelector(state => state.common.announcement);

  /** Not shown again today, and the next notice in line may follow. */
  const finish = async () => {
    // Awaited, so that the id is written, or the write has failed, before the services are
    // requested again.
    await kept(saveShownNoticesIds(announcement.announcementId));
    dispatch({type: REQUEST_PUBLIC_SERVICES});
  };
  const close = () => {
    dispatch({type: UPDATE_COMMON, payload: {canNoticeDialogShow: false}});
    void finish();
  };
  const follow = async (link: string | undefined) => {
    // Hidden before the link is opened, because `openLink` is awaited and the notice would
    // otherwise stay visible until it answers.
    dispatch({type: UPDATE_COMMON, payload: {canNoticeDialogShow: false}});
    // Without a browser nobody has read it: it may come again.
    const isOpened = !link || (await openLink({url: withSecureScheme(link), title: announcement.title}));
    if (isOpened) await finish();
  };

  return (
    <ModalNotice
      visible={isVisible}
      {...announcement}
      onClickAction={() => follow(announcement.buttonLink)}
      onSubClickAction={() => follow(announcement.subButtonLink)}
      onClose={close}
    />
  );
}

/**
 * The flag decides whether the dialog shows, and `createUpgradeDialogProps` supplies the rest from
 * the new version. Its props are spread after `visible`, so one of the same name would win.
 */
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

/** Where the tip leads, and where nobody is signed in who could follow it. */
const PAGES_WITHOUT_SAFETY_TIP = ['ChangePasswordPage', 'LoginPage'];

/**
 * On the excluded pages the tip is held back, not dismissed. The flag stays set, so a tip that
 * falls due on `LoginPage` appears as soon as the current page is, for example, `HomeCard`.
 */
function SafetyTip() {
  const dispatch = useAppDispatch();
  const isDue = useAppSelector(state => state.common.canShowSafetyRiskTips);
  const page = useAppSelector(state => state.navigation.currentName);

  const close = () => dispatch({type: UPDATE_COMMON, payload: {canShowSafetyRiskTips: false}});
  return (
    <ConfirmDialog
      visible={isDue && !PAGES_WITHOUT_SAFETY_TIP.includes(page)}
      title={i18nt('saftey_tips_1')}
      content={i18nt('saftey_tips_2')}
      negativeClickStr={i18nt('saftey_tips_3')}
      positiveClickStr={i18nt('saftey_tips_4')}
      negativeClick={close}
      positiveClick={() => {
        // Clears the flag before leaving. If it stayed set, the tip would come back once the user
        // left `ChangePasswordPage`.
        close();
        navigateByRoot('ChangePasswordPage');
      }}
    />
  );
}

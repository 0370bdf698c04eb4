/** The dialog that offers a new version of the application, and the check whether to show it. */
import dayjs from 'dayjs';
import {openLink} from '@/common/phone/links';
import {Constant} from '@/foundation/config/constant';
import {getLanguageCode4API, i18nt} from '@/foundation/i18n/i18n';
import {loadDataAsync, saveDataAsync, Storage} from '@/foundation/storage/storage';
import {addHttpsScheme} from '@/foundation/text/links';
import type {AppVersionRecord} from '@/store/slices/common';
import type {ConfirmDialogProps} from '@/ui/dialogs/ConfirmDialog';

type VersionId = AppVersionRecord['id'];

const checkIsForced = (version: Partial<AppVersionRecord>) => version.upgradeType === 'FORCE_UPGRADE';

/**
 * Returns the entry that is stored when the user closes the dialog, such as `17_2024/05/07`. The date lets the dialog
 * appear again on the next day.
 */
export const formatUpgradeId = (id?: VersionId): string =>
  id ? `${id}_${dayjs().format(Constant.DATE_FOMRATER.DATE_DEFAULT)}` : '';

export const getShownUpgradeIds = () => loadDataAsync<string[]>(Storage.VERSION_UPGRADE_IS_SHOWN, []);

export async function saveShownUpgradeIds(id?: VersionId): Promise<void> {
  if (!id) return;
  const marks = new Set([...(await getShownUpgradeIds()), formatUpgradeId(id)]);
  await saveDataAsync(Storage.VERSION_UPGRADE_IS_SHOWN, [...marks]);
}

export async function checkIsShowUpgradeDialogWithResponse(
  version?: Partial<AppVersionRecord> | null,
): Promise<boolean> {
  if (!version?.id) return false;
  return checkIsForced(version) || !(await getShownUpgradeIds()).includes(formatUpgradeId(version.id));
}

/**
 * Users cannot skip a forced upgrade: the dialog then has only the download button, stays open when it is pressed, and
 * does not close with the phone's back button.
 */
export function createUpgradeDialogProps({
  appNewVersion,
  positiveCallback,
  negativeCallback,
  closeCallback,
}: {
  appNewVersion: Partial<AppVersionRecord>;
  positiveCallback?: () => void;
  negativeCallback?: () => void;
  closeCallback?: () => void;
}): ConfirmDialogProps {
  const {appNoticeContentList, downloadLink} = appNewVersion;
  const isForced = checkIsForced(appNewVersion);
  const language = getLanguageCode4API();
  const download = () => {
    if (downloadLink) void openLink({url: addHttpsScheme(downloadLink)});
  };

  return {
    title: i18nt(isForced ? 'upgrade_app_1' : 'upgrade_app_2'),
    content:
      appNoticeContentList?.find(notes => notes.language === language)?.content || i18nt('upgrade_app_3'),
    tip: '',
    positiveClickStr: i18nt('upgrade_app_5'),
    positiveClick: positiveCallback ?? download,
    negativeClickStr: i18nt('upgrade_app_6'),
    negativeClick: isForced ? undefined : (negativeCallback ?? (() => undefined)),
    onClose: closeCallback,
    autoDismissAfterClickActionButton: !isForced,
    canCancelByBackKey: !isForced,
  };
}

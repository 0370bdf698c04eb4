import type {MessageKey} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {Dialog} from '@/ui/dialogs/Dialog';

/**
 * Asks for confirmation before a user, a member or an organisation loses access to a plant. The rows of a list may move
 * just as the user taps, so the prompt shows the name.
 */
export const confirmAccessRemoval = (name: string | undefined, question: MessageKey, remove: () => void) =>
  Dialog.showConfirmDialogOrigin({
    title: i18nt('plant_detail77'),
    content: `${name || Constant.NO_DATA_SHOW}\n\n${i18nt(question)}`,
    positiveClickStr: i18nt('all14'),
    positiveColor: ColorPalette.textAlertColor,
    positiveClick: remove,
    negativeClickStr: i18nt('all13'),
    negativeClick: () => undefined,
    canCancelByBackKey: false,
  });

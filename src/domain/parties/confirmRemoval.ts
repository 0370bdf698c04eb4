/** Asks before somebody loses a plant. */
import type {MessageKey} from '@/catalogue';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {Dialog} from '@/ui/dialogs/Dialog';

export const confirmRemoval = (question: MessageKey, remove: () => void) =>
  Dialog.showConfirmDialogOrigin({
    title: i18nt('plant_detail77'),
    content: i18nt(question),
    positiveClickStr: i18nt('all14'),
    positiveColor: ColorPalette.textAlertColor,
    positiveClick: remove,
    negativeClickStr: i18nt('all13'),
    negativeClick: () => undefined,
    canCancelByBackKey: false,
  });

import type {ReactNode} from 'react';
import type {AwscTipProps} from './awscTip';
import {showConfirmDialog, showConfirmDialogOrigin} from './ConfirmDialog';
import {showDatetimePickerDialog} from './DateTimePicker';
import {showHomeEditDialog} from './HomeEditSheet';
import {showItemListChecker} from './ItemListChecker';
import {showMainOptionPicker} from './MainOptionPicker';
import {ModalFrame} from './ModalFrame';
import {showPlantTip} from './ModalPlantTip';
import {showMoreOperationBarDialog} from './MoreOperationBar';
import {closeDialog} from './overlay';
import {showPermissionDisableTip} from './PermissionDisableTip';
import {showPermissionTip} from './PermissionTip';
import {showSingleOptionDialog} from './SingleOptionDialog';
import {showBottomVersionInfoDialog} from './VersionInfoSheet';
import {showPickerDialog} from './WheelPickerSheet';

const DialogElement = ({children}: {children?: ReactNode}) => <ModalFrame>{children}</ModalFrame>;

/**
 * Opens dialogs from any code. Each `show` function displays its dialog above all screens, in place of the previous
 * one. The component `<Dialog>` shows its children in a dialog while it is mounted.
 */
export const Dialog = Object.assign(DialogElement, {
  showConfirmDialog,
  showConfirmDialogOrigin,
  showSingleOptionDialog,
  showMainOptionPicker,
  showDatetimePickerDialog,
  showHomeEditDialog,
  showPickerDialog,
  showMoreOperationBarDialog,
  showItemListChecker,
  showBottomVersionInfoDialog,
  showPlantTip,
  showPermissionDisableTip,
  showPermissionTip,
  ShowAwscTip: (_: AwscTipProps): void => {
    throw new Error('ShowAwscTip was called before setShowAwscTip.');
  },
  closeDialog,
});

/**
 * Sets the function that opens the slider verification. The dialog `AwscTip` is in `src/common/`, from which this
 * folder must not import.
 */
export function setShowAwscTip(show: (verification: AwscTipProps) => void) {
  Dialog.ShowAwscTip = show;
}

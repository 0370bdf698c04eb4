/**
 * Raises dialogs from anywhere: each function shows its dialog above every screen, in place of the one shown
 * before. As a component, `Dialog` draws its children there for as long as it is mounted.
 */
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
    throw new Error('The sign-in feature has not handed in its slide verification.');
  },
  closeDialog,
});

/** Called once by the sign-in feature. */
export function setShowAwscTip(show: (verification: AwscTipProps) => void) {
  Dialog.ShowAwscTip = show;
}

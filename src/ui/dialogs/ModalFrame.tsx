import {DialogLayer, type DialogLayerProps} from './DialogLayer';
import {useRegisterDialog} from './dialogRegistry';

type ModalFrameProps = DialogLayerProps & {visible?: boolean};

/**
 * The base of all dialogs, sheets and menus. Any component can contain it: `OverlayHost` renders the content above all
 * screens and above the dialogs that were opened before.
 */
export const ModalFrame = ({visible = true, ...layer}: ModalFrameProps) =>
  visible ? <OpenLayer {...layer} /> : null;

function OpenLayer(layer: DialogLayerProps) {
  const isDrawnByHost = useRegisterDialog(layer);
  return isDrawnByHost ? null : <DialogLayer {...layer} />;
}

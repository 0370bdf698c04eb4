/**
 * The frame of every dialog, sheet and menu: a layer above the whole application with a dimming veil. It may
 * stand anywhere; the host draws it above all screens and above the dialogs that were open before.
 */
import {DialogLayer, type DialogLayerProps} from './DialogLayer';
import {useOpenLayer} from './openLayers';

type ModalFrameProps = DialogLayerProps & {visible?: boolean};

export const ModalFrame = ({visible = true, ...layer}: ModalFrameProps) =>
  visible ? <OpenLayer {...layer} /> : null;

function OpenLayer(layer: DialogLayerProps) {
  const isDrawnByHost = useOpenLayer(layer);
  return isDrawnByHost ? null : <DialogLayer {...layer} />;
}

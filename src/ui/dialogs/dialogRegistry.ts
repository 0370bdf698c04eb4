/** The open dialogs. Any component can open a dialog, but `OverlayHost` renders all of them above the screens. */
import {createContext, useContext, useId, useLayoutEffect, useState} from 'react';
import type {DialogLayerProps} from './DialogLayer';

type Layer = DialogLayerProps & {id: string};
type DialogRegistry = {addOrReplace(layer: Layer): void; remove(id: string): void};

export const DialogRegistryContext = createContext<DialogRegistry | undefined>(undefined);

/** Returns the open dialogs, the latest last, and the functions that add and remove them. Used by `OverlayHost`. */
export function useOpenDialogs() {
  const [layers, setLayers] = useState<readonly Layer[]>([]);
  const [registry] = useState<DialogRegistry>(() => ({
    addOrReplace: layer =>
      setLayers(open =>
        open.some(({id}) => id === layer.id)
          ? open.map(other => (other.id === layer.id ? layer : other))
          : [...open, layer],
      ),
    remove: id => setLayers(open => open.filter(layer => layer.id !== id)),
  }));
  return {layers, registry};
}

/**
 * Registers a dialog with `OverlayHost`, which renders it while the calling component is mounted. Returns false if
 * there is no host: then the component has to render the dialog itself.
 */
export function useRegisterDialog(layer: DialogLayerProps): boolean {
  const registry = useContext(DialogRegistryContext);
  const id = useId();
  // Runs after each render, because the content of the dialog depends on the state of the component that opened it.
  useLayoutEffect(() => registry?.addOrReplace({...layer, id}));
  useLayoutEffect(() => () => registry?.remove(id), [registry, id]);
  return registry !== undefined;
}

/** The dialogs that are open, wherever in the application they stand. The host draws them above all screens. */
import {createContext, useContext, useId, useLayoutEffect, useState} from 'react';
import type {DialogLayerProps} from './DialogLayer';

type Layer = DialogLayerProps & {id: string};
type OpenLayers = {put(layer: Layer): void; take(id: string): void};

export const OpenLayersContext = createContext<OpenLayers | undefined>(undefined);

/** For the host: the layers in the order in which they were opened, and how dialogs reach them. */
export function useLayers() {
  const [layers, setLayers] = useState<readonly Layer[]>([]);
  const [openLayers] = useState<OpenLayers>(() => ({
    put: layer =>
      setLayers(open =>
        open.some(({id}) => id === layer.id)
          ? open.map(other => (other.id === layer.id ? layer : other))
          : [...open, layer],
      ),
    take: id => setLayers(open => open.filter(layer => layer.id !== id)),
  }));
  return {layers, openLayers};
}

/** For a dialog: hands its layer to the host while it is mounted. Where there is no host it answers false. */
export function useOpenLayer(layer: DialogLayerProps): boolean {
  const openLayers = useContext(OpenLayersContext);
  const id = useId();
  // Each time it is drawn, because a dialog changes with the screen that has opened it.
  useLayoutEffect(() => openLayers?.put({...layer, id}));
  useLayoutEffect(() => () => openLayers?.take(id), [openLayers, id]);
  return openLayers !== undefined;
}

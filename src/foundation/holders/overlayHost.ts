import type {ReactElement} from 'react';
import type {View} from 'react-native';

export type OverlayHostHandle = {
  /** Shows an element above all screens. It replaces the element of the previous call. */
  show(element: ReactElement): void;
  remove(): void;
  hasDialog(): boolean;
  /** Passes a press of the back button to the topmost dialog. Returns false if no dialog is open. */
  pressBack(): boolean;
};

/** Shows dialogs, sheets and menus above all screens. Set by `OverlayHost`. */
export const overlayHostRef: {current: OverlayHostHandle | null} = {current: null};

/** The view that contains the whole application: on a phone the window, in a wide browser window a column. */
export const appAreaRef: {current: View | null} = {current: null};

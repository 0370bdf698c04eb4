/** The mounted host of everything that is drawn above the screens: dialogs, sheets and menus. */
import type {ReactElement} from 'react';
import type {View} from 'react-native';

export type OverlayHostHandle = {
  /** Shows one element above every screen, in place of the one shown before. */
  show(element: ReactElement): void;
  remove(): void;
  hasDialog(): boolean;
  /** Gives the back key to the dialog in front. Without one it answers false. */
  pressBack(): boolean;
};

export const overlayHostRef: {current: OverlayHostHandle | null} = {current: null};

/** The area in which the application is drawn: on a phone its window, in a wide browser window a column. */
export const appAreaRef: {current: View | null} = {current: null};

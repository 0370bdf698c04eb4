/**
 * Lists draw their further rows once nothing else moves. In a browser a turn without a limit waits until that is idle,
 * which it may never be, and one such turn keeps every list at its first rows.
 */
import {InteractionManager} from 'react-native';

export const hurryLists = () => InteractionManager.setDeadline(8);

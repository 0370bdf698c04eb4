import {InteractionManager} from 'react-native';

/**
 * Lists render further rows through the `InteractionManager`. Without a deadline, it waits until the browser is idle.
 * That may never happen, and the lists would only show their first rows.
 */
export const setInteractionDeadline = () => InteractionManager.setDeadline(8);

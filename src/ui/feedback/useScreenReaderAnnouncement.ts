import {useEffect} from 'react';
import {AccessibilityInfo, Platform} from 'react-native';

/**
 * Makes the screen reader of a phone read a message aloud. Browsers do that automatically for elements with the role
 * "alert".
 */
export function useScreenReaderAnnouncement(message?: string) {
  useEffect(() => {
    if (!message || Platform.OS === 'web') return;
    // `queue` lets an iPhone finish its current speech first, such as the title of a new page.
    AccessibilityInfo.announceForAccessibilityWithOptions(message, {queue: true});
  }, [message]);
}

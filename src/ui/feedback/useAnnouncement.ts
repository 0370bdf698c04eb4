/**
 * Reads aloud, to those who hear the screen, a message that appears by itself. A browser does so for whatever has the
 * role "alert"; phones do not.
 */
import {useEffect} from 'react';
import {AccessibilityInfo, Platform} from 'react-native';

export function useAnnouncement(message?: string) {
  useEffect(() => {
    if (!message || Platform.OS === 'web') return;
    // Said at once, it would be cut short by what the reader says of a page that has just changed.
    AccessibilityInfo.announceForAccessibilityWithOptions(message, {queue: true});
  }, [message]);
}

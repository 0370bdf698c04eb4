import {shareAsync} from 'expo-sharing';
import type {RefObject} from 'react';
import type {View} from 'react-native';
import {captureView} from './captureView';

/**
 * Opens the system's share sheet with a screenshot of a view. The view needs `collapsable={false}` and a background.
 * Only browsers use `_name`, as the name of the file.
 */
export async function shareScreenshot(view: RefObject<View | null>, _name: string): Promise<void> {
  await shareAsync(await captureView(view), {mimeType: 'image/jpeg', UTI: 'public.jpeg'});
}

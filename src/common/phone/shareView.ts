/** Hands a picture of what a view shows to the applications of the phone. */
import {shareAsync} from 'expo-sharing';
import type {RefObject} from 'react';
import type {View} from 'react-native';
import {captureView} from './captureView';

/** `name` is for where files have one that people see. The view needs `collapsable={false}` and a background. */
export async function shareView(view: RefObject<View | null>, _name: string): Promise<void> {
  await shareAsync(await captureView(view), {mimeType: 'image/jpeg', UTI: 'public.jpeg'});
}

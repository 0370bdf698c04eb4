/** Takes a picture of what a view shows and hands it to the applications of the phone. */
import {shareAsync} from 'expo-sharing';
import type {RefObject} from 'react';
import type {View} from 'react-native';
import {captureRef} from 'react-native-view-shot';

/** `name` is for where files have one that people see. The view needs `collapsable={false}` and a background. */
export async function shareView(view: RefObject<View | null>, _name: string): Promise<void> {
  const path = await captureRef(view, {format: 'jpg', quality: 0.9});
  // An iPhone gives the bare path.
  const address = /^file:\/\//i.test(path) ? path : `file://${path}`;
  await shareAsync(address, {mimeType: 'image/jpeg', UTI: 'public.jpeg'});
}

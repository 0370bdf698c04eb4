import {Asset} from 'expo-media-library';
import type {RefObject} from 'react';
import type {View} from 'react-native';
import {captureView} from './captureView';
import {checkAndRequestPermissionForWrite} from './permissions';

/**
 * Saves a screenshot of a whole view in the photo library, including content that is scrolled out of sight. Returns
 * false if the user refuses the permission. The view needs `collapsable={false}` and a background. Only browsers use
 * `_name`, as the name of the file.
 */
export async function saveScreenshot(view: RefObject<View | null>, _name: string): Promise<boolean> {
  if (!(await checkAndRequestPermissionForWrite())) return false;
  await Asset.create(await captureView(view, {isLong: true}));
  return true;
}

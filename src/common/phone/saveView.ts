/** Puts a picture of what a view shows into the photo library, all of it, also what is scrolled out of sight. */
import {Asset} from 'expo-media-library';
import type {RefObject} from 'react';
import type {View} from 'react-native';
import {captureView} from './captureView';
import {checkAndRequestPermissionForWrite} from './permissions';

/**
 * False when the user does not allow it. `name` is for where files have one that people see. The view needs
 * `collapsable={false}` and a background.
 */
export async function saveView(view: RefObject<View | null>, _name: string): Promise<boolean> {
  if (!(await checkAndRequestPermissionForWrite())) return false;
  await Asset.create(await captureView(view, {isLong: true}));
  return true;
}

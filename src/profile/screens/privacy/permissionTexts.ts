/*
 * Maps the system's permission names to the icon and texts of a list row. Android and iOS use
 * different names for the same thing, so a pair of names often shares one object, and the user
 * reads the same words on both systems.
 */
import type {MessageKey} from '@/catalogue';
import type {Permission} from '@/common/phone/permissions';
import type {IconName} from '@/ui/icons/Icon';

/**
 * Holds message keys and not finished texts, so this table can be built at load time and
 * translated when a row is drawn.
 */
export type PermissionText = {icon: IconName; title: MessageKey; description: MessageKey};

/**
 * Used under both location names, so an edit here changes the row on both systems.
 */
const location: PermissionText = {
  icon: 'jurisdiction-location',
  title: 'plant199',
  description: 'permission_location_desc',
};
/**
 * Stands for Android's storage permission and for the iOS photo library.
 */
const readStorage: PermissionText = {
  icon: 'jurisdiction-read',
  title: 'permission_read_storage',
  description: 'permission_read_storage_desc',
};
/**
 * On iOS this is the permission to add photos without reading the library.
 */
const writeStorage: PermissionText = {
  icon: 'jurisdiction-write',
  title: 'permission_write_storage',
  description: 'permission_write_storage_desc',
};
const bluetooth: PermissionText = {
  icon: 'jurisdiction-bluetooth',
  title: 'permission_bluetooth',
  description: 'permission_bluetooth_desc',
};

/** What the user sees for each permission. Permissions without an entry are not listed. */
export const permissionTexts: Partial<Record<Permission, PermissionText>> = {
  ACCESS_FINE_LOCATION: location,
  LOCATION_WHEN_IN_USE: location,
  CAMERA: {icon: 'jurisdiction-camera', title: 'permission_camera', description: 'permission_camera_desc'},
  READ_EXTERNAL_STORAGE: readStorage,
  PHOTO_LIBRARY: readStorage,
  WRITE_EXTERNAL_STORAGE: writeStorage,
  PHOTO_LIBRARY_ADD_ONLY: writeStorage,
  CALL_PHONE: {icon: 'jurisdiction-phone', title: 'permission_phone', description: 'permission_phone_desc'},
  BLUETOOTH_CONNECT: bluetooth,
  BLUETOOTH_PERIPHERAL: bluetooth,
  NEARBY_WIFI_DEVICES: {
    icon: 'jurisdiction-location',
    title: 'permission_nearly_device_title',
    description: 'permission_nearly_device_desc',
  },
};

/*
 * Pairs Android permissions with translated texts, which are looked up on each call and not on
 * import, so the language must be loaded before `getPermissionTips` runs.
 */
import type {MessageKey} from '@/catalogue';
import {i18nt} from '@/foundation/i18n/i18n';

/**
 * `satisfies` checks every value against the message keys, but keeps the literal types. Both
 * Bluetooth permissions share one explanation.
 */
const EXPLANATIONS = {
  ACCESS_FINE_LOCATION: 'system_permission_manage_desc1',
  READ_EXTERNAL_STORAGE: 'system_permission_manage_desc2',
  WRITE_EXTERNAL_STORAGE: 'system_permission_manage_desc3',
  CAMERA: 'system_permission_manage_desc4',
  BLUETOOTH_SCAN: 'system_permission_manage_desc5',
  BLUETOOTH_CONNECT: 'system_permission_manage_desc5',
  NEARBY_WIFI_DEVICES: 'permission_nearly_device_manage_desc',
  POST_NOTIFICATIONS: 'permission_post_notifications_manage_desc',
} satisfies Record<string, MessageKey>;

/** Returns the texts that explain to Android users why the application requests a permission. */
export const getPermissionTips = () =>
  Object.entries(EXPLANATIONS).map(([permission, explanation]) => ({
    permission,
    title: i18nt('permission_tip_title'),
    desc: i18nt(explanation),
  }));

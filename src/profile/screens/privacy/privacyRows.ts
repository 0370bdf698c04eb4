/** Rows that lead to what is said about the user's data, and to what the phone has been asked for. */
import type {MessageKey} from '@/catalogue';
import {openLink} from '@/common/phone/links';
import {i18nt} from '@/foundation/i18n/i18n';
import type {LinkRow} from '@/profile/screens/LinkCard';

/** Left out where the installation has no such document. */
export const documentRow = (title: MessageKey, url: string, pageTitle = title): LinkRow => ({
  title: () => i18nt(title),
  open: navigation => void openLink({url, navigation, title: i18nt(pageTitle)}),
  isOffered: url !== '',
});

export const permissionsRow: LinkRow = {
  title: () => i18nt('system_permission_manager'),
  open: navigation => navigation.push('SystemJurisdictionPage'),
};

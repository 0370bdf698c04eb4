import type {MessageKey} from '@/catalogue';
import {openLink} from '@/common/phone/links';
import {i18nt} from '@/foundation/i18n/i18n';
import type {LinkRow} from '@/profile/screens/LinkCard';

/** Creates a link to a document. In builds without this document, `url` is empty, and the row is hidden. */
export const createDocumentRow = (title: MessageKey, url: string, pageTitle = title): LinkRow => ({
  title: () => i18nt(title),
  open: navigation => void openLink({url, navigation, title: i18nt(pageTitle)}),
  isAvailable: url !== '',
});

export const permissionsRow: LinkRow = {
  title: () => i18nt('system_permission_manager'),
  open: navigation => navigation.push('SystemJurisdictionPage'),
};

/*
 * Puts four links on one card: two documents, the list of permissions and the export of personal
 * data. The document rows are created during render because their addresses depend on the
 * language, and an empty address marks such a row as unavailable. The other two rows are
 * constants, since they lead to fixed pages.
 */
import type {ScreenProps} from '@/common/navigation/rootStack';
import {CardPage} from '@/common/screens/CardPage';
import {getAppPermissionIntroduceByLocal, getThirdLibIntroduceByLocal} from '@/foundation/config/documents';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {LinkCard, type LinkRow} from '@/profile/screens/LinkCard';
import {createDocumentRow, permissionsRow} from './privacyRows';

/**
 * Can live outside the component because `title` and `open` are functions, evaluated after the
 * module has loaded.
 */
const exportRow: LinkRow = {
  title: () => i18nt('export_personal_info'),
  open: navigation => navigateByMerge(navigation, 'UserInfoExportPage'),
};

/** Links to the documents and pages about permissions and personal data. */
export const PrivacyProtectionPage = ({navigation}: ScreenProps) => (
  <CardPage>
    <LinkCard
      navigation={navigation}
      rows={[
        createDocumentRow('app_permission_introduce', getAppPermissionIntroduceByLocal()),
        createDocumentRow('third_lib_introduce', getThirdLibIntroduceByLocal()),
        permissionsRow,
        exportRow,
      ]}
    />
  </CardPage>
);

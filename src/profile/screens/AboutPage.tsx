/*
 * Shows the logo, a version text and a card of rows that open documents and the permissions page.
 * The version comes from a query that runs when the page renders, while the addresses of the
 * documents are looked up anew in each render. The rows are plain descriptions built by
 * `createDocumentRow`; `LinkCard` draws them and passes `navigation` to the one that is pressed.
 */
import {StyleSheet, View} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {CardPage} from '@/common/screens/CardPage';
import {
  getPrivacyAgreementByLocal,
  getServiceAgreementByLocal,
  getThirdLibIntroduceByLocal,
} from '@/foundation/config/documents';
import {i18nt} from '@/foundation/i18n/i18n';
import {getVersionNameWithV} from '@/foundation/platform/deviceInfo';
import logo from '@/resources/assets/logo.png';
import {useQuery} from '@/store/useQuery';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {SubImage} from '@/ui/widgets/SubImage';
import {LinkCard} from './LinkCard';
import {createDocumentRow, permissionsRow} from './privacy/privacyRows';

/**
 * Shows the latest version of the application, or the installed one if the latest is unknown, and links to legal
 * documents.
 */
export function AboutPage({navigation}: ScreenProps) {
  // The handler in `versionEffects` sends 1.0.0 as the installed version, so the answer can name
  // the latest version even if the phone already has it. Without an answer, or with an empty
  // version, the text falls back to the installed one.
  const {data: newest} = useQuery('EFFECT/GET_NEWEST_VERSION', {isShowLoading: false});
  return (
    <CardPage>
      <View style={styles.application}>
        <SubImage source={logo} style={styles.logo} />
        <SubText t14 color={ColorPalette.f515561}>
          {`${i18nt('about_page_current_version')} ${newest?.version || getVersionNameWithV()}`}
        </SubText>
      </View>
      <LinkCard
        navigation={navigation}
        rows={[
          createDocumentRow('aboutpage_3', getServiceAgreementByLocal()),
          createDocumentRow('privacy_agreement', getPrivacyAgreementByLocal(), 'aboutpage_4'),
          createDocumentRow('third_lib_introduce', getThirdLibIntroduceByLocal()),
          permissionsRow,
        ]}
      />
    </CardPage>
  );
}

const styles = StyleSheet.create({
  application: {alignItems: 'center', gap: spacing.s16, paddingVertical: spacing.s32},
  logo: {width: scaleSize(72), height: scaleSize(72)},
});

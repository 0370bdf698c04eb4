/** The organisation that the user acts for at present. */
import {StyleSheet} from 'react-native';
import type {Organization} from '@/store/slices/mine';
import {Constant} from '@/foundation/config/constant';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {ElevatedCard} from '@/ui/widgets/ElevatedCard';
import {SubImage} from '@/ui/widgets/SubImage';

export const OrganisationRow = ({organization}: {organization: Organization}) => (
  <ElevatedCard customStyle={styles.card}>
    <SubImage
      source={{uri: organization.logo}}
      defaultUrl={Constant.DEFAULT_IMAGE.BUSINESS_LOGO}
      style={styles.logo}
    />
    <SubText t15 numberOfLines={3} style={styles.name}>
      {organization.name}
    </SubText>
  </ElevatedCard>
);

const LOGO_SIZE = scaleSize(40);

const styles = StyleSheet.create({
  card: {flexDirection: 'row', alignItems: 'center', padding: spacing.s16},
  logo: {width: LOGO_SIZE, height: LOGO_SIZE, borderRadius: LOGO_SIZE / 2},
  name: {flex: 1, marginLeft: spacing.s12},
});

/** The organisation that the user acts for at present. */
import {StyleSheet} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import type {Organization} from '@/store/slices/mine';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {Avatar} from '@/ui/widgets/Avatar';
import {ElevatedCard} from '@/ui/widgets/ElevatedCard';

export const OrganisationRow = ({organization}: {organization: Organization}) => (
  <ElevatedCard customStyle={styles.card}>
    <Avatar picture={organization.logo} defaultPicture={Constant.DEFAULT_IMAGE.BUSINESS_LOGO} />
    <SubText t15 numberOfLines={3} style={styles.name}>
      {organization.name}
    </SubText>
  </ElevatedCard>
);

const styles = StyleSheet.create({
  card: {flexDirection: 'row', alignItems: 'center', padding: spacing.s16},
  name: {flex: 1, marginLeft: spacing.s12},
});

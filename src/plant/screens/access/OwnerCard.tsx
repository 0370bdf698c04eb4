/*
 * Shows the creator of a plant as a single row below a title with an explanatory tip. It loads
 * nothing itself and renders the owner that the parent has derived from the plant record.
 */
import {StyleSheet, View} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import type {PlantOwner} from '@/plant/getPlantOwner';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {PersonRow} from '@/ui/widgets/PersonRow';
import {SettingCard} from '@/ui/widgets/SettingCard';
import {TipButton} from '@/ui/widgets/TipButton';

/**
 * The row gets one of these as its default picture: the logo for a business, the avatar for a
 * person.
 */
const {BUSINESS_LOGO, USER_AVATAR} = Constant.DEFAULT_IMAGE;

/** Shows the user or the organisation that has created the plant. */
export const OwnerCard = ({owner}: {owner: PlantOwner}) => (
  <SettingCard>
    <View style={styles.title}>
      <SubText t15 bold accessibilityRole="header">
        {i18nt('manage302')}
      </SubText>
      <TipButton subject={i18nt('manage302')} content={i18nt('plant595')} />
    </View>
    <PersonRow
      name={owner.creatorName}
      photo={owner.creatorPhoto}
      defaultPicture={owner.isCreatedByBusiness ? BUSINESS_LOGO : USER_AVATAR}
    />
  </SettingCard>
);

/**
 * The gap separates the title from the tip button, and centring keeps both on one line.
 */
const styles = StyleSheet.create({
  title: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s8, padding: spacing.s16},
});

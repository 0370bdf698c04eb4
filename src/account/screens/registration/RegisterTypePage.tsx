/*
 * Offers two cards, one for each account type, and begins the registration with the selected one.
 * Opening the page deletes the stored tokens. Pressing a card calls `selectType`, which dispatches
 * the type together with a callback that opens the account page. The later pages read the type
 * from the store to choose their titles and the next page.
 */
import {useEffect} from 'react';
import {Image, type ImageSourcePropType, ScrollView, StyleSheet} from 'react-native';
import {setAccountType} from '@/account/registration/actions';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {ThemedStatusBar} from '@/common/screens/ThemedStatusBar';
import {AccountType, type AccountTypeItem} from '@/foundation/enums/accountType';
import {i18nt} from '@/foundation/i18n/i18n';
import {clearTokens} from '@/foundation/storage/tokens';
import {useAppDispatch} from '@/store/hooks';
import {CommonStyles} from '@/theme/commonStyles';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {PageHeading} from '@/ui/text/PageHeading';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/** The first page of the registration: a personal or a business account. */
export function RegisterTypePage({navigation}: ScreenProps) {
  const dispatch = useAppDispatch();
  const {bottom} = useInsets();

  // The requests of the registration must not contain the token of an earlier session.
  useEffect(() => void clearTokens(), []);

  // The action receives the navigation as a callback instead of being followed by it, so the
  // action determines when the account page opens.
  const selectType = (accountType: AccountTypeItem) =>
    dispatch(setAccountType(accountType, () => navigation.push('RegisterAccountInputPage')));

  // The specific `paddingBottom` takes precedence over the general `padding` of `content`. It adds
  // the bottom inset to the usual 24-step spacing, so the last card can be scrolled clear of the
  // system's area.
  return (
    <ScrollView
      style={CommonStyles.containerWhite}
      contentContainerStyle={[styles.content, {paddingBottom: bottom + spacing.s24}]}
    >
      <ThemedStatusBar />
      <PageHeading style={styles.heading}>{i18nt('account_type_tips')}</PageHeading>
      <TypeCard
        picture={require('@/resources/assets/icon_register_home_owner.png')}
        color="#4EBE2F25"
        accountType={AccountType.PERSONAL_USER}
        onSelect={selectType}
      />
      <TypeCard
        picture={require('@/resources/assets/icon_register_business_user.png')}
        color="#FF6E4A19"
        accountType={AccountType.BUSINESS_MEMBER}
        onSelect={selectType}
      />
    </ScrollView>
  );
}

type TypeCardProps = {
  picture: ImageSourcePropType;
  /**
   * The background, with the opacity in the last two of eight hexadecimal digits. In '#4EBE2F25'
   * that is 0x25, or 37 of 255, so about 15 % of the colour covers the white page.
   */
  color: string;
  /**
   * Supplies the label through its `title`, which is a message key, and is handed back unchanged
   * to `onSelect`.
   */
  accountType: AccountTypeItem;
  onSelect: (accountType: AccountTypeItem) => void;
};

const TypeCard = ({picture, color, accountType, onSelect}: TypeCardProps) => (
  <SubTouchableOpacity onPress={() => onSelect(accountType)} style={[styles.card, {backgroundColor: color}]}>
    <Image source={picture} style={styles.picture} />
    <SubText t16 bold style={styles.label}>
      {i18nt(accountType.title)}
    </SubText>
  </SubTouchableOpacity>
);

const styles = StyleSheet.create({
  content: {gap: spacing.s16, padding: spacing.s24},
  heading: {marginBottom: spacing.s8},
  card: {alignItems: 'center', padding: spacing.s24, borderRadius: radius.card},
  picture: {width: scaleSize(96), height: scaleSize(96)},
  label: {marginTop: spacing.s12, textAlign: 'center'},
});

/*
 * Keeps the list of recipients as local state, filled once from the route, and posts the full new
 * list after each addition or removal. Business accounts add people through the member search,
 * whose choice arrives as a post on this route; other accounts get a dialog with their own name.
 * Both ways end in the same add function, which refuses duplicates, and additions and removals
 * alike go through change.
 */
import {useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import type {AlertRecipient} from '@/alert/notificationFormValues';
import {type PostBack, postBackWithoutClosing, PostType, usePostBack} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {getAccessibilityLabel} from '@/foundation/i18n/accessibilityLabel';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {useAppSelector} from '@/store/hooks';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Dialog} from '@/ui/dialogs/Dialog';
import {TapShield} from '@/ui/feedback/TapShield';
import {BottomInset} from '@/ui/lists/BottomInset';
import {useInsets} from '@/ui/useInsets';
import {Divider} from '@/ui/widgets/Divider';
import {IconButton} from '@/ui/widgets/IconButton';
import {PersonRow} from '@/ui/widgets/PersonRow';
import {SettingItem} from '@/ui/widgets/SettingItem';
import {SettingNote} from './SettingNote';

/**
 * The settings page passes curParams when it opens this page, while post is filled later by the
 * member search. Both live in the same route params.
 */
type RecipientParams = {curParams?: AlertRecipient[]; post?: PostBack} | undefined;

/**
 * A page on which the user selects the recipients of alert notifications. Each change is passed to the settings page
 * immediately, so that nothing is lost when the user goes back.
 */
export function AlarmRecipentPage({navigation, route}: ScreenProps<RecipientParams>) {
  const isMember = checkAccountIsBusiness(useAppSelector(state => state.permissionInfo.accountType));
  // The empty default gives the self picker a string to list even if the user has no name.
  const {id: userId, name: userName = '', photo: userPhoto} = useAppSelector(state => state.mine.userInfo);
  const {bottom} = useInsets();
  const [recipients, setRecipients] = useState(route.params?.curParams ?? []);

  // Posts next and not recipients, because the state variable still holds the old list until the
  // next render.
  const change = (next: AlertRecipient[]) => {
    setRecipients(next);
    postBackWithoutClosing(navigation, route, {type: PostType.MODIFY_MESSAGE_RECIPIENT, curParams: next});
  };

  // Ids can be numbers or strings depending on where they come from. Compared as strings, 7 and
  // "7" count as the same person.
  const isRecipient = (id: AlertRecipient['id']) => recipients.some(one => String(one.id) === String(id));
  // Copies just the three fields of a recipient, so that further fields of a found member don't
  // end up in the list. Adding someone who is already there neither changes the state nor posts
  // anything.
  const add = ({id, name, photo}: AlertRecipient) => {
    if (!isRecipient(id)) change([...recipients, {id, name, photo}]);
  };

  usePostBack<PostBack>(route, ({type, curParams}) => {
    if (type === PostType.SELECT_MEMBER_4_RECIPIENT && curParams) add(curParams as AlertRecipient);
  });

  // The type travels with the navigation so that the search page can answer with it. The
  // usePostBack handler above accepts only this type.
  const openMemberSearch = () =>
    navigateByMerge(navigation, 'SearchMemberPage', {type: PostType.SELECT_MEMBER_4_RECIPIENT});
  /** Personal accounts can only select themselves. */
  const openSelfPicker = () =>
    userId &&
    Dialog.showItemListChecker({
      title: i18nt('alert51'),
      datas: [userName],
      selectedItem: isRecipient(userId) ? userName : undefined,
      safeAreaBottom: bottom,
      // The chosen item needn't be read, since the dialog offers a single one. Confirming it again
      // is harmless, because add ignores a person who is already a recipient.
      confirmHandler: () => add({id: userId, name: userName, photo: userPhoto}),
    });

  // Removing the last recipient is allowed and posts an empty list. The shield takes the number of
  // recipients as its key, so React mounts a new one after each addition or removal.
  return (
    <View style={CommonStyles.container}>
      <ScrollView contentContainerStyle={styles.page}>
        <SettingItem leftTitle={i18nt('alert51')} onPress={isMember ? openMemberSearch : openSelfPicker} />
        <SettingNote accessibilityRole="header" style={styles.heading}>
          {i18nt('alert52')}
        </SettingNote>
        {recipients.map((recipient, index) => (
          <View key={recipient.id}>
            {index > 0 && <Divider />}
            <PersonRow name={recipient.name} photo={recipient.photo} size={48}>
              <IconButton
                icon="a-cleanup"
                label={`${getAccessibilityLabel('remove')}: ${recipient.name}`}
                iconProps={{size: scaleSize(20), color: ColorPalette.f92959C}}
                onPress={() => change(recipients.filter(({id}) => id !== recipient.id))}
              />
            </PersonRow>
          </View>
        ))}
        <BottomInset />
      </ScrollView>
      {/* The next recipient moves to the position of the removed one. A double tap must not remove both. */}
      <TapShield key={recipients.length} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: {paddingVertical: spacing.s8},
  heading: {paddingTop: spacing.s16, paddingBottom: spacing.s8},
});

/** Who hears of alerts. Each change reaches the settings at once, so there is nothing to lose on the way back. */
import {useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import type {AlertRecipient} from '@/alert/notificationChoice';
import {postBelow, PostType, usePostBack, type PostBack} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {i18nt} from '@/foundation/i18n/i18n';
import {spoken} from '@/foundation/i18n/spoken';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {TapShield} from '@/ui/feedback/TapShield';
import {PageEnd} from '@/ui/lists/PageEnd';
import {Divider} from '@/ui/widgets/Divider';
import {IconButton} from '@/ui/widgets/IconButton';
import {PersonRow} from '@/ui/widgets/PersonRow';
import {SettingItem} from '@/ui/widgets/SettingItem';
import {SettingNote} from './SettingNote';

type RecipientParams = {curParams?: AlertRecipient[]; post?: PostBack} | undefined;

export function AlarmRecipentPage({navigation, route}: ScreenProps<RecipientParams>) {
  const [recipients, setRecipients] = useState(route.params?.curParams ?? []);

  const change = (next: AlertRecipient[]) => {
    setRecipients(next);
    postBelow(navigation, route, {type: PostType.MODIFY_MESSAGE_RECIPIENT, curParams: next});
  };

  usePostBack<PostBack>(route, ({type, curParams}) => {
    if (type !== PostType.SELECT_MEMBER_4_RECIPIENT || !curParams) return;
    const {id, name, photo} = curParams as AlertRecipient;
    if (!recipients.some(one => one.id === id)) change([...recipients, {id, name, photo}]);
  });

  return (
    <View style={CommonStyles.container}>
      <ScrollView contentContainerStyle={styles.page}>
        <SettingItem
          leftTitle={i18nt('alert51')}
          onPress={() =>
            navigateByMerge(navigation, 'SearchMemberPage', {type: PostType.SELECT_MEMBER_4_RECIPIENT})
          }
        />
        <SettingNote accessibilityRole="header" style={styles.heading}>
          {i18nt('alert52')}
        </SettingNote>
        {recipients.map((recipient, index) => (
          <View key={recipient.id}>
            {index > 0 && <Divider />}
            <PersonRow name={recipient.name} photo={recipient.photo} size={48}>
              <IconButton
                icon="a-cleanup"
                label={`${spoken('remove')}: ${recipient.name}`}
                iconProps={{size: scaleSize(20), color: ColorPalette.f92959C}}
                onPress={() => change(recipients.filter(({id}) => id !== recipient.id))}
              />
            </PersonRow>
          </View>
        ))}
        <PageEnd />
      </ScrollView>
      {/* The next recipient moves up to where one was removed. */}
      <TapShield key={recipients.length} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: {paddingVertical: spacing.s8},
  heading: {paddingTop: spacing.s16, paddingBottom: spacing.s8},
});

/** Decides which alerts reach whom, by which way and how often. Nothing counts until it is saved. */
import {useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import type {AlertMessageSetting} from '@/alert/effects/notificationEffects';
import {
  checkIsNotifying,
  checkIsWhole,
  choiceOf,
  switchAll,
  withChoice,
  type NotificationChoice,
} from '@/alert/notificationChoice';
import {closePage} from '@/common/navigation/closePage';
import {PostType, usePostBack, type PostBack} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {i18nt} from '@/foundation/i18n/i18n';
import {REQUEST_ALERT_MESSAGE_SETTING, UPDATE_ALERT_MESSAGE_SETTING} from '@/store/actionTypes';
import {useAnswer} from '@/store/useAnswer';
import {useSave} from '@/store/useSave';
import {CommonStyles} from '@/theme/commonStyles';
import {spacing} from '@/theme/spacing';
import {EmptyView} from '@/ui/lists/EmptyView';
import {useInsets} from '@/ui/useInsets';
import {ActiveButton} from '@/ui/widgets/ActiveButton';
import {FrozenArea} from '@/ui/widgets/FrozenArea';
import {SwitchRow} from '@/ui/widgets/SwitchRow';
import {NotificationOptions} from './NotificationOptions';
import {SettingNote} from './SettingNote';

/** What the service knows, and what has been chosen on top of it. */
type Edited = AlertMessageSetting & {choice: NotificationChoice};

const opened = (setting: AlertMessageSetting): Edited => ({
  ...setting,
  choice: choiceOf(setting.setting, setting.config),
});

export function AlarmNotificationSettingPage({
  navigation,
  route,
}: ScreenProps<{post?: PostBack} | undefined>) {
  const {bottom} = useInsets();
  const {data: setting, hasFailed, reload} = useAnswer(REQUEST_ALERT_MESSAGE_SETTING, {});
  const {save, isSaving} = useSave(UPDATE_ALERT_MESSAGE_SETTING);
  const [changed, setChanged] = useState<Edited>();
  const edited = changed ?? (setting && opened(setting));

  const change = (part: Partial<NotificationChoice>) =>
    edited && setChanged({...edited, choice: {...edited.choice, ...part}});

  usePostBack<PostBack>(route, ({type, curParams}) => {
    if (type === PostType.MODIFY_MESSAGE_FREQUENCY && curParams) {
      change({frequency: curParams as NotificationChoice['frequency']});
    }
    if (type === PostType.MODIFY_MESSAGE_RECIPIENT && curParams) {
      change({recipients: curParams as NotificationChoice['recipients']});
    }
  });

  // Switches that are off would say that nobody hears of anything.
  if (hasFailed) return <EmptyView text={i18nt('HRefreshListView_88_1_1')} onPress={reload} />;
  if (!edited) return <View style={CommonStyles.container} />;

  const {setting: rules, count, config, choice} = edited;
  const isOn = checkIsNotifying(rules);

  return (
    <View style={CommonStyles.container}>
      <ScrollView style={styles.options} contentContainerStyle={styles.content}>
        <FrozenArea isFrozen={isSaving}>
          <SwitchRow
            title={i18nt(isOn ? 'alert14' : 'alert15')}
            isOn={isOn}
            onChange={next => setChanged(opened({...edited, setting: switchAll(rules, next)}))}
          />
          <SettingNote>{i18nt(isOn ? 'alert16' : 'alert30')}</SettingNote>
          {isOn && (
            <NotificationOptions
              choice={choice}
              count={count}
              config={config}
              onChange={change}
              navigation={navigation}
            />
          )}
        </FrozenArea>
      </ScrollView>
      <ActiveButton
        title={i18nt('all12')}
        isActive={!isSaving && (!isOn || checkIsWhole(choice))}
        onPress={() =>
          save(
            {setting: isOn ? withChoice(rules, choice) : switchAll(rules, false)},
            ok => ok && closePage(navigation, route),
          )
        }
        style={[styles.save, {marginBottom: bottom + spacing.s12}]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  options: {flex: 1},
  content: {paddingVertical: spacing.s8},
  save: {marginTop: spacing.s12, marginHorizontal: spacing.s16},
});

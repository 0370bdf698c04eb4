/*
 * Loads the notification settings, lets the user edit them as form values, and sends them back on
 * Save. Until the first edit the form is derived from the loaded answer; from then on the edited
 * copy takes its place. Edits come from the main switch, from the options below it, and from the
 * frequency and recipient pages, which post their results to this route. The raw rules and the
 * form values are kept side by side and are only merged when saving.
 */
import {useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import type {AlertMessageSetting} from '@/alert/effects/notificationSettingEffects';
import {
  checkAreNotificationsEnabled,
  checkIsFormComplete,
  getNotificationFormValues,
  setNotificationsEnabled,
  applyNotificationFormValues,
  type NotificationFormValues,
} from '@/alert/notificationFormValues';
import {closePage} from '@/common/navigation/closePage';
import {PostType, usePostBack, type PostBack} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {i18nt} from '@/foundation/i18n/i18n';
import {REQUEST_ALERT_MESSAGE_SETTING, UPDATE_ALERT_MESSAGE_SETTING} from '@/store/actionTypes';
import {useQuery} from '@/store/useQuery';
import {useSave} from '@/store/useSave';
import {CommonStyles} from '@/theme/commonStyles';
import {spacing} from '@/theme/spacing';
import {EmptyView} from '@/ui/lists/EmptyView';
import {useInsets} from '@/ui/useInsets';
import {ActiveButton} from '@/ui/widgets/ActiveButton';
import {DisabledArea} from '@/ui/widgets/DisabledArea';
import {SwitchRow} from '@/ui/widgets/SwitchRow';
import {NotificationOptions} from './NotificationOptions';
import {SettingNote} from './SettingNote';

/** The loaded settings, and the current values of the form. */
type FormState = AlertMessageSetting & {values: NotificationFormValues};

/**
 * Derives the values from the rules and the channel configuration, and overwrites values that the
 * argument may already carry. The main switch relies on this to get values that match the switched
 * rules.
 */
const createFormState = (setting: AlertMessageSetting): FormState => ({
  ...setting,
  values: getNotificationFormValues(setting.setting, setting.config),
});

/** The settings for alert notifications. Changes are only sent to the service when the user presses Save. */
export function AlarmNotificationSettingPage({
  navigation,
  route,
}: ScreenProps<{post?: PostBack} | undefined>) {
  const {bottom} = useInsets();
  // The answer has a field that is also called setting. The outer one is the whole answer with
  // count and config; the inner one holds the rules.
  const {data: setting, hasFailed, reload} = useQuery(REQUEST_ALERT_MESSAGE_SETTING, {});
  const {save, isSaving} = useSave(UPDATE_ALERT_MESSAGE_SETTING);
  const [editedForm, setEditedForm] = useState<FormState>();
  // Once editedForm is set, a newly loaded answer no longer changes what is shown, so it can't
  // overwrite the user's input.
  const form = editedForm ?? (setting && createFormState(setting));

  // Merges the part into the form of the current render, and does nothing before the settings are
  // loaded. Fields that change together belong in one call, since a second call in the same render
  // would start from the same old form.
  const change = (part: Partial<NotificationFormValues>) =>
    form && setEditedForm({...form, values: {...form.values, ...part}});

  // Both pages use the same channel, so the type decides which field the untyped curParams belongs
  // to. A post without curParams leaves the form as it is.
  usePostBack<PostBack>(route, ({type, curParams}) => {
    if (type === PostType.MODIFY_MESSAGE_FREQUENCY && curParams) {
      change({frequency: curParams as NotificationFormValues['frequency']});
    }
    if (type === PostType.MODIFY_MESSAGE_RECIPIENT && curParams) {
      change({recipients: curParams as NotificationFormValues['recipients']});
    }
  });

  // Without the loaded settings, all switches would be off, as if the user received no notifications.
  if (hasFailed) return <EmptyView text={i18nt('HRefreshListView_88_1_1')} onPress={reload} />;
  if (!form) return <View style={CommonStyles.container} />;

  const {setting: rules, count, config, values} = form;
  // Read from the rules and not from the values, so the main switch takes effect in the form at
  // once but reaches the service only on Save.
  const isOn = checkAreNotificationsEnabled(rules);

  // While notifications are off, Save skips the completeness check and sends just the switched-off
  // rules, because the options are hidden and the user couldn't complete them. The page closes
  // only after a successful save, so a failed one leaves the input on the screen.
  return (
    <View style={CommonStyles.container}>
      <ScrollView style={styles.options} contentContainerStyle={styles.content}>
        <DisabledArea isDisabled={isSaving}>
          <SwitchRow
            title={i18nt(isOn ? 'alert14' : 'alert15')}
            isOn={isOn}
            onChange={next =>
              setEditedForm(createFormState({...form, setting: setNotificationsEnabled(rules, next)}))
            }
          />
          <SettingNote>{i18nt(isOn ? 'alert16' : 'alert30')}</SettingNote>
          {isOn && (
            <NotificationOptions
              values={values}
              count={count}
              config={config}
              onChange={change}
              navigation={navigation}
            />
          )}
        </DisabledArea>
      </ScrollView>
      <ActiveButton
        title={i18nt('all12')}
        isActive={!isSaving && (!isOn || checkIsFormComplete(values))}
        onPress={() =>
          save(
            {
              setting: isOn
                ? applyNotificationFormValues(rules, values)
                : setNotificationsEnabled(rules, false),
            },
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

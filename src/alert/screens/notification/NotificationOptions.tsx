/*
 * Renders the form fields for alert levels, frequency, daily limit, channels and recipients,
 * without state of its own. Switches and the limit picker report just the changed field through
 * onChange, and the parent merges it and passes new values down. Frequency and recipients are
 * edited on separate pages, which are opened with the current value and post their result to the
 * settings page, not to this component.
 */
import {StyleSheet, View} from 'react-native';
import type {NotificationFormValues} from '@/alert/notificationFormValues';
import type {AlertChannelConfig, AlertChannelStatistic} from '@/alert/services/notificationService';
import type {Navigation} from '@/common/navigation/rootStack';
import {Constant} from '@/foundation/config/constant';
import {AlarmLevelType, MessageNotifyType, type MessageNotifyTypeItem} from '@/foundation/enums';
import {formatFirstAndCount} from '@/foundation/i18n/formatFirstAndCount';
import {i18nt, interpolate} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {Divider} from '@/ui/widgets/Divider';
import {SettingItem} from '@/ui/widgets/SettingItem';
import {SwitchRow} from '@/ui/widgets/SwitchRow';
import {DailyLimitPicker} from './DailyLimitPicker';
import {SettingNote} from './SettingNote';

type NotificationOptionsProps = {
  values: NotificationFormValues;
  /**
   * What is left of the sending quota for each channel. A channel may be missing here.
   */
  count: AlertChannelStatistic[];
  /**
   * Holds a flag for each channel that tells whether it is offered. Only a flag of exactly true
   * shows the switch.
   */
  config: AlertChannelConfig;
  /**
   * Takes only the fields that change; the parent keeps the others.
   */
  onChange: (part: Partial<NotificationFormValues>) => void;
  navigation: Navigation;
};

const {REMIND, WARN, FAULT} = AlarmLevelType;
const {MAIL, SMS, APP_PUSH} = MessageNotifyType;
/**
 * The order here is the order on the screen. SMS is left out when IS_NEED_PHONE is off, even if
 * the configuration allows it. The list is built once, when the module loads.
 */
const channels = [MAIL, ...(Constant.IS_NEED_PHONE ? [SMS] : []), APP_PUSH];

/**
 * Returns a new array and leaves the passed one untouched, as the form values are state. Adding
 * doesn't look for duplicates, which is enough for a switch that is off only while its item is
 * missing: [1, 2] with 3 wanted gives [1, 2, 3], and with 2 unwanted gives [1]. The comma in
 * <Item,> keeps the TSX parser from reading it as a tag.
 */
const addOrRemove = <Item,>(items: readonly Item[], item: Item, isWanted: boolean): Item[] =>
  isWanted ? [...items, item] : items.filter(one => one !== item);

/** The settings that are only shown while notifications are switched on. */
export function NotificationOptions({values, count, config, onChange, navigation}: NotificationOptionsProps) {
  const {levels, frequency, dailyLimit, recipients} = values;

  // Mail and SMS have texts with a place for the number of messages left, while app push has a
  // plain title.
  const getChannelTitle = (channel: MessageNotifyTypeItem) => {
    // The statistics are matched by the channel's key, whereas the form values hold its channel
    // field. The two must not be mixed up. A channel without statistics counts as having 0 left.
    const left = count.find(({sendChannel}) => sendChannel === channel.key)?.permitNumLeft ?? 0;
    if (channel === MAIL) return interpolate(i18nt('alert27'), left);
    if (channel === SMS) return interpolate(i18nt('alert28'), left);
    return i18nt(channel.title);
  };

  // Channels are filtered before they are mapped, so that index 0 is the first visible one and no
  // divider stands above it. With an empty recipient list, recipients[0] is undefined and the row
  // shows no value, instead of failing on the missing name.
  return (
    <>
      {[REMIND, WARN, FAULT].map(({key, title}, index) => (
        <View key={key}>
          {index > 0 && <Divider />}
          <SwitchRow
            title={i18nt(title)}
            isOn={levels.includes(key)}
            onChange={isOn => onChange({levels: addOrRemove(levels, key, isOn)})}
          />
        </View>
      ))}

      <SettingItem
        leftTitle={i18nt('alert17')}
        rightValue={i18nt(frequency.title)}
        onPress={() => navigateByMerge(navigation, 'AlarmFrequencyPage', {curParams: frequency})}
        style={styles.apart}
      />

      <View style={[styles.apart, styles.limit]}>
        <SubText t14 color={ColorPalette.f3E3A39}>
          {i18nt('alert24')}
        </SubText>
        <DailyLimitPicker limit={dailyLimit} onChange={limit => onChange({dailyLimit: limit})} />
      </View>
      <SettingNote>{i18nt('alert32')}</SettingNote>

      <SettingNote accessibilityRole="header">{i18nt('alert25')}</SettingNote>
      {channels
        .filter(({hasChanel}) => config[hasChanel] === true)
        .map((item, index) => (
          <View key={item.channel}>
            {index > 0 && <Divider />}
            <SwitchRow
              title={getChannelTitle(item)}
              isOn={values.channels.includes(item.channel)}
              onChange={isOn => onChange({channels: addOrRemove(values.channels, item.channel, isOn)})}
            />
          </View>
        ))}

      <SettingItem
        leftTitle={i18nt('manage202')}
        rightValue={recipients[0] && formatFirstAndCount('all24', recipients[0].name, recipients.length)}
        numberOfLines={2}
        onPress={() => navigateByMerge(navigation, 'AlarmRecipentPage', {curParams: recipients})}
        style={styles.apart}
      />
      <View style={styles.reminder}>
        <Icon name="remind" size={scaleSize(16)} color={ColorPalette.f92959C} style={styles.sign} />
        <View style={styles.notes}>
          <SettingNote style={styles.note}>{i18nt('alert50')}</SettingNote>
          {Constant.IS_NEED_PHONE && <SettingNote style={styles.note}>{i18nt('alert54')}</SettingNote>}
        </View>
      </View>
    </>
  );
}

/**
 * The notes in the reminder drop their own padding because the surrounding row already provides
 * it, which lines up their text with the icon.
 */
const styles = StyleSheet.create({
  apart: {marginTop: spacing.s12},
  limit: {
    paddingHorizontal: spacing.s16,
    paddingTop: spacing.s12,
    paddingBottom: spacing.s4,
    backgroundColor: ColorPalette.white,
  },
  reminder: {flexDirection: 'row', columnGap: spacing.s8, padding: spacing.s16},
  sign: {marginTop: 1},
  notes: {flex: 1, rowGap: spacing.s8},
  note: {paddingHorizontal: 0, paddingTop: 0, paddingBottom: 0},
});

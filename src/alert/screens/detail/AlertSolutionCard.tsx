/*
 * Shows the explanation part of an alert's detail page, in one of two forms chosen by the parsed
 * status. A restored alert ends in an early return with a fixed note. Otherwise the alert's rule
 * id, or a substitute for it, is looked up with getAlarmInfo, and the result fills three titled
 * texts under a header that folds them away. The account type only decides which of the two
 * solution texts is shown.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {getAlarmInfo} from '@/alert/alarmInfo';
import {parseAlertStatus} from '@/domain/alerts/alertLevelsAndStatuses';
import type {AlertDetail} from '@/domain/alerts/alertService';
import {Constant} from '@/foundation/config/constant';
import {AlarmStatusType} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {withColon} from '@/foundation/i18n/separators';
import {ColorPalette} from '@/theme/palette';
import {scaleSize, setFontSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SectionCard} from '@/ui/widgets/SectionCard';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type AlertSolutionCardProps = {alert: NonNullable<AlertDetail['alertHistoryDto']>; isBusiness: boolean};

/**
 * Explains the possible reasons of an active alert, and what the user can do about it. A resolved alert only has a
 * short note.
 */
export function AlertSolutionCard({alert, isBusiness}: AlertSolutionCardProps) {
  // Must stay above the early return for restored alerts, because React needs the same hooks in
  // the same order on each render, also when the status changes while the card is shown.
  const [isOpen, setOpen] = useState(true);
  const title = i18nt('alertdetailpage_10');
  if (parseAlertStatus(alert.status) === AlarmStatusType.RESTORED) {
    return (
      <SectionCard title={title} style={styles.card}>
        <SubText t14 color={ColorPalette.f515561}>
          {i18nt('alertdetailpage_11')}
        </SubText>
      </SectionCard>
    );
  }

  // The fallback uses || and not ??, so an empty rule id also leads to the first custom reason. An
  // absent or empty reason list gives undefined instead of throwing.
  const {code, reason, solutionB, solutionC} = getAlarmInfo(
    alert.ruleId || alert.customAlertConfigDisplayReason?.[0]?.solution,
  );
  // A code of 0 is shown as "0", since only undefined becomes an empty text. An empty solution is
  // replaced by the no-data sign.
  return (
    <SectionCard style={styles.card}>
      <SubTouchableOpacity
        acceptsQuickRetry
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
        style={styles.toggle}
      >
        <SubText t15 bold style={styles.title}>
          {title}
        </SubText>
        <Icon
          name="unfold"
          size={scaleSize(18)}
          color={ColorPalette.f92959C}
          style={isOpen && styles.upwards}
        />
      </SubTouchableOpacity>
      {isOpen && (
        <>
          <Explanation title={i18nt('fault_error_hx_1')} text={code === undefined ? '' : String(code)} />
          <Explanation title={i18nt('fault_error_hx_2')} text={reason} />
          <Explanation
            title={i18nt('fault_error_hx_3')}
            text={(isBusiness ? solutionB : solutionC) || Constant.NO_DATA_SHOW}
          />
        </>
      )}
    </SectionCard>
  );
}

const Explanation = ({title, text}: {title: string; text: string}) => (
  <View style={styles.explanation}>
    <SubText t13 color={ColorPalette.f707487}>
      {withColon(title)}
    </SubText>
    <SubText t14 color={ColorPalette.f515561} selectable style={styles.text}>
      {text}
    </SubText>
  </View>
);

/**
 * The negative vertical margin of the toggle offsets its minimum touch height, so that the header
 * can be pressed easily without making the card taller by the same amount.
 */
const styles = StyleSheet.create({
  card: {marginBottom: spacing.s8},
  toggle: {flexDirection: 'row', alignItems: 'center', minHeight: touchTarget, marginVertical: -spacing.s12},
  title: {flex: 1},
  upwards: {transform: [{rotate: '180deg'}]},
  explanation: {rowGap: spacing.s4},
  text: {lineHeight: setFontSize(20)},
});

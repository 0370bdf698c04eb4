/*
 * Lays out one title and its value, with an optional tip button after the title and an optional
 * icon button before the value. The title also names both buttons, as their `subject` and `label`,
 * so that they can be told apart from those of other rows.
 */
import {StyleSheet, View} from 'react-native';
import type {MessageKey} from '@/catalogue';
import {i18nt} from '@/foundation/i18n/i18n';
import {allowLineBreaks} from '@/foundation/text/allowLineBreaks';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import type {IconName} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {IconButton} from '@/ui/widgets/IconButton';
import {TipButton} from '@/ui/widgets/TipButton';

type PlantInfoRowProps = {
  /**
   * Already translated, unlike the texts of `tip`.
   */
  title: string;
  /**
   * Message keys, which are translated when the row is rendered. Without a tip there is no button.
   */
  tip?: {title: MessageKey; content: MessageKey};
  /**
   * Takes up two lines at most; the rest is cut off.
   */
  value: string;
  icon?: IconName;
  /**
   * Has an effect only together with `icon`, because the button is not rendered without one.
   */
  onIconPress?: () => void;
  /**
   * `PlantInfoPage` sets it to false for the last row of a section.
   */
  hasLine: boolean;
};

/** A row with a title on the left and its value on the right. The value can have an icon that the user can press. */
export const PlantInfoRow = ({title, tip, value, icon, onIconPress, hasLine}: PlantInfoRowProps) => (
  <>
    <View style={styles.row}>
      <View style={styles.title}>
        <SubText t13 color={ColorPalette.f707487} style={styles.shrinking}>
          {title}
        </SubText>
        {tip && <TipButton subject={title} title={i18nt(tip.title)} content={i18nt(tip.content)} />}
      </View>
      <View style={styles.value}>
        {icon && (
          <IconButton
            icon={icon}
            label={title}
            iconProps={{size: scaleSize(16), color: ThemePalette.themeColor}}
            onPress={onIconPress}
          />
        )}
        <SubText t14 shouldShowPlaceholder numberOfLines={2} style={styles.text}>
          {allowLineBreaks(value)}
        </SubText>
      </View>
    </View>
    {hasLine && <HorizontalSeparator />}
  </>
);

/**
 * The title may take up to half of the row, and the value gets what is left. `flexShrink` on both
 * texts makes long ones wrap within their side instead of pushing the buttons out of the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s12,
    minHeight: touchTarget,
    paddingVertical: spacing.s8,
  },
  title: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s4, maxWidth: '50%'},
  shrinking: {flexShrink: 1},
  value: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    columnGap: spacing.s8,
  },
  text: {flexShrink: 1, textAlign: 'right'},
});

/*
 * Draws one card of a list in which a single firmware package can be selected. The card keeps no
 * selection of its own: the parent passes `isChosen` and changes it in response to `onPress`. Only
 * the time zone comes from the store, and it decides how the time of the last change is written.
 */
import {StyleSheet, View} from 'react-native';
import {formatOrderTime} from '@/maintenance/firmwareTexts';
import type {FirmwarePackage} from '@/maintenance/services/firmwareService';
import {useAppSelector} from '@/store/hooks';
import {ColorPalette} from '@/theme/palette';
import {radius, spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {DividingLine} from '@/ui/widgets/DividingLine';
import {RadioCircle} from '@/ui/widgets/RadioCircle';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type PackageRowProps = {pack: FirmwarePackage; isChosen: boolean; onPress: () => void};

/** A firmware package that the user can select, with the time of its last change and a description. */
export function PackageRow({pack, isChosen, onPress}: PackageRowProps) {
  // `versionDescribe` may be missing or empty. The dividing line and the text then both disappear,
  // so no line is left with nothing below it.
  const {name, lastModifiedDate, versionDescribe} = pack;
  // Personal accounts have no organisation, so use the time zone of the phone.
  const zone = useAppSelector(state => state.mine.organization.timezone) || phoneZone();
  return (
    <SubTouchableOpacity
      accessibilityRole="radio"
      aria-checked={isChosen}
      onPress={onPress}
      style={styles.card}
    >
      <RadioCircle chosen={isChosen} dividerColor={ColorPalette.fC9CACA} containerStyle={styles.mark} />
      <View style={styles.texts}>
        <SubText t15 bold>
          {name}
        </SubText>
        <SubText t12 color={ColorPalette.f707487} style={styles.time}>
          {formatOrderTime(zone, lastModifiedDate)}
        </SubText>
        {versionDescribe ? (
          <>
            <DividingLine style={styles.line} />
            <SubText t13 color={ColorPalette.f515561}>
              {versionDescribe}
            </SubText>
          </>
        ) : null}
      </View>
    </SubTouchableOpacity>
  );
}

/**
 * Returns an IANA name such as `Europe/Berlin`. It is called during rendering, and only if the
 * zone of the organisation is missing or an empty string, since `||` skips both.
 */
const phoneZone = () => Intl.DateTimeFormat().resolvedOptions().timeZone;

/**
 * `texts` takes the width that the circle leaves, so long names and descriptions wrap inside the
 * card instead of running over its edge.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    columnGap: spacing.s12,
    marginHorizontal: spacing.s8,
    marginBottom: spacing.s8,
    padding: spacing.s16,
    borderRadius: radius.card,
    backgroundColor: ColorPalette.white,
  },
  mark: {marginTop: 2},
  texts: {flex: 1, rowGap: spacing.s4},
  time: {fontVariant: ['tabular-nums']},
  line: {marginVertical: spacing.s4},
});

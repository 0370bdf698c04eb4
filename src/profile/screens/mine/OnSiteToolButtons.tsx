/*
 * Shows up to three shortcuts side by side in a card. The list is built on each render because one
 * entry depends on `isMember`, while constants of the configuration decide about the other two.
 * Entries that are not available are filtered out, and a press hands `navigation` to the `open`
 * function of the entry.
 */
import {StyleSheet} from 'react-native';
import type {MessageKey} from '@/catalogue';
import type {Navigation} from '@/common/navigation/rootStack';
import {openLocalModeScanner, openWifiConfigScanner} from '@/domain/devices/openScanner';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon, type IconName} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {ElevatedCard} from '@/ui/widgets/ElevatedCard';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type Shortcut = {
  /**
   * Also the React key, so each shortcut needs an icon of its own.
   */
  icon: IconName;
  title: MessageKey;
  /**
   * The caller discards the result, so the function may return anything, including a promise.
   */
  open: (navigation: Navigation) => unknown;
  isAvailable: boolean;
};

/** Buttons for work on site: connecting data loggers to Wi-Fi or to the phone, and the self-check of devices. */
export function OnSiteToolButtons({navigation, isMember}: {navigation: Navigation; isMember: boolean}) {
  const shortcuts: Shortcut[] = [
    {icon: 'wifi-configuration', title: 'com_check24', open: openWifiConfigScanner, isAvailable: isMember},
    {
      icon: 'bendilianjie1',
      title: 'local_mode_connect',
      open: openLocalModeScanner,
      isAvailable: Constant.IS_NEED_LOCAL_MODE,
    },
    {
      icon: 'devicecheck',
      title: 'apphomepage_6',
      // Wrapped in a function because the target page has to be named; the scanner functions above
      // already have the right form.
      open: from => navigateByMerge(from, 'ItalyCheckPage'),
      isAvailable: Constant.IS_NEED_ITALY_CHECK,
    },
  ];
  const availableShortcuts = shortcuts.filter(({isAvailable}) => isAvailable);
  // Without this, an empty card would be drawn, for example for a user who is not a member while
  // both constants are off.
  if (availableShortcuts.length === 0) return null;
  return (
    <ElevatedCard customStyle={styles.card}>
      {availableShortcuts.map(({icon, title, open}) => (
        <SubTouchableOpacity key={icon} onPress={() => void open(navigation)} style={styles.shortcut}>
          <Icon name={icon} size={scaleSize(24)} color={ThemePalette.themeColor} />
          <SubText t12 color={ColorPalette.f515561} numberOfLines={3} style={styles.title}>
            {i18nt(title)}
          </SubText>
        </SubTouchableOpacity>
      ))}
    </ElevatedCard>
  );
}

/**
 * Three shortcuts fill the row, as 3 × 33.3% is 99.9%. The width does not depend on their number:
 * with two shortcuts, a third of the row stays empty, and a fourth would need more than the full
 * width.
 */
const styles = StyleSheet.create({
  card: {flexDirection: 'row'},
  shortcut: {width: '33.3%', alignItems: 'center', rowGap: spacing.s8, padding: spacing.s12},
  title: {textAlign: 'center'},
});

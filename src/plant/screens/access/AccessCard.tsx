import {StyleSheet, type ImageSourcePropType} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {ListFooterBox} from '@/ui/lists/ListFooterBox';
import {RefreshFailedBar} from '@/ui/lists/RefreshFailedBar';
import {RetryButton} from '@/ui/lists/RefreshListView';
import {SubText} from '@/ui/text/SubText';
import {SettingCard} from '@/ui/widgets/SettingCard';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {AccessRow, type Access} from './AccessRow';

type AccessCardProps = {
  title: string;
  /** Undefined until the entries are loaded. */
  rows?: readonly Access[];
  hasFailed: boolean;
  /** True if the list could not be reloaded, so that `rows` may be outdated. */
  hasReloadFailed: boolean;
  reload: () => void;
  emptyText: string;
  defaultPicture?: ImageSourcePropType;
  addText: string;
  /** Undefined if the account may not add entries. */
  onAdd?: () => void;
};

/**
 * A card that lists the users, organisations or members with access to the plant. Depending on its permissions, the
 * account can add and remove entries.
 */
export const AccessCard = ({rows, defaultPicture, onAdd, ...card}: AccessCardProps) => (
  <SettingCard>
    <SubText t15 bold accessibilityRole="header" style={styles.title}>
      {card.title}
    </SubText>
    {!rows &&
      (card.hasFailed ? (
        <RetryButton text={i18nt('HRefreshListView_88_1_1')} onPress={card.reload} />
      ) : (
        <ListFooterBox isLoading />
      ))}
    {card.hasReloadFailed && <RefreshFailedBar onPress={card.reload} />}
    {rows?.map(row => (
      <AccessRow key={row.id} {...row} defaultPicture={defaultPicture} />
    ))}
    {rows?.length === 0 && !onAdd && (
      <SubText t14 color={ColorPalette.f707487} style={styles.empty}>
        {card.emptyText}
      </SubText>
    )}
    {rows && onAdd && (
      <SubTouchableOpacity onPress={onAdd} style={styles.add}>
        <Icon name="create-station" size={scaleSize(18)} color={ThemePalette.themeColor} />
        <SubText t14 theme style={styles.addText}>
          {card.addText}
        </SubText>
      </SubTouchableOpacity>
    )}
  </SettingCard>
);

const styles = StyleSheet.create({
  title: {padding: spacing.s16},
  empty: {padding: spacing.s16, textAlign: 'center'},
  add: {
    minHeight: touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: spacing.s8,
    padding: spacing.s12,
  },
  addText: {flexShrink: 1},
});

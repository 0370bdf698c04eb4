/*
 * Draws a list of row descriptions as tappable settings in one card. Hidden rows are filtered out
 * first, and a press calls the row's own `open` with the `navigation` of the page, so the
 * descriptions need no access to it.
 */
import {StyleSheet} from 'react-native';
import type {Navigation} from '@/common/navigation/rootStack';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import type {IconName} from '@/ui/icons/Icon';
import {SettingCard} from '@/ui/widgets/SettingCard';
import {SettingItem} from '@/ui/widgets/SettingItem';

export type LinkRow = {
  icon?: IconName;
  /**
   * A function, so that the text is looked up during rendering and not when the rows are defined.
   * It also serves as the React key, so titles must be unique within a card.
   */
  title: () => string;
  open: (navigation: Navigation) => void;
  /** If false, the row is hidden. The default is true. */
  isAvailable?: boolean;
};

type LinkCardProps = {rows: readonly LinkRow[]; navigation: Navigation};

/** A card with links to pages and documents. */
export const LinkCard = ({rows, navigation}: LinkCardProps) => (
  <SettingCard>
    {rows
      .filter(({isAvailable = true}) => isAvailable)
      .map(({icon, title, open}) => (
        <SettingItem
          key={title()}
          leftIcon={icon}
          leftIconSize={scaleSize(20)}
          leftIconColor={ColorPalette.f515561}
          leftTitle={title()}
          leftItemStyle={styles.title}
          numberOfLines={2}
          onPress={() => open(navigation)}
        />
      ))}
  </SettingCard>
);

const styles = StyleSheet.create({title: {maxWidth: '90%'}});

/** A card of rows that each open something. */
import {Fragment} from 'react';
import {StyleSheet} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {DividingLine} from '@/ui/widgets/DividingLine';
import {ElevatedCard} from '@/ui/widgets/ElevatedCard';
import {SettingItem} from '@/ui/widgets/SettingItem';
import type {MineRow} from './mineCards';

/**
 * The card gets `navigation` only to pass it to the `open` function of the pressed row.
 */
type MineCardProps = {rows: MineRow[]} & Pick<ScreenProps, 'navigation'>;

/**
 * The title doubles as the React key, so the titles within a card must differ. A line is drawn
 * before each row except the first: three rows get two lines, a single row gets none.
 */
export const MineCard = ({rows, navigation}: MineCardProps) => (
  <ElevatedCard>
    {rows.map(({icon, title, open}, index) => (
      <Fragment key={title()}>
        {index > 0 && <DividingLine style={styles.line} />}
        <SettingItem
          leftIcon={icon}
          leftIconSize={scaleSize(20)}
          leftIconColor={ColorPalette.f515561}
          leftTitle={title()}
          leftItemStyle={styles.title}
          numberOfLines={2}
          style={styles.row}
          onPress={() => open(navigation)}
        />
      </Fragment>
    ))}
  </ElevatedCard>
);

/**
 * The margin keeps the dividing lines away from the edges of the card, and the title is limited to
 * 90% of its container.
 */
const styles = StyleSheet.create({
  // As round as the card, which a pressed row would otherwise leave at its corners.
  row: {borderRadius: radius.card},
  line: {marginHorizontal: spacing.s16},
  title: {maxWidth: '90%'},
});

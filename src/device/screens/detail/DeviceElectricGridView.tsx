/*
 * Lays out table cells that were prepared elsewhere. Each entry of `entitys` is a table, given as
 * a flat list of cells that wraps into rows by width alone. The role of a cell decides whether it
 * is drawn as a value with a unit, a coloured tag or a label.
 */
import {StyleSheet, View} from 'react-native';
import {type DeviceRtViewSection, TABLE_COLUMN_COUNT, type TableCell} from '@/device/realTimeSections';
import {Constant} from '@/foundation/config/constant';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {SectionCard, type SectionStyle, ValueWithUnit} from '@/ui/widgets/SectionCard';

/**
 * Takes only the sections with the view type "electric", whose `entitys` are lists of cells.
 * `DeviceParamListView` takes the others.
 */
type DeviceElectricGridViewProps = Extract<DeviceRtViewSection, {viewType: 'electric'}> & {
  customStyle?: SectionStyle;
};

/** A card with two tables: the solar panel strings of an inverter, and its phases. */
export const DeviceElectricGridView = ({categoryName, entitys, customStyle}: DeviceElectricGridViewProps) => (
  <SectionCard title={categoryName || Constant.NO_DATA_SHOW} style={customStyle}>
    {entitys.map((cells, tableIndex) => (
      <View key={tableIndex} style={styles.table}>
        {cells.map((cell, cellIndex) => (
          <View key={cellIndex} style={[styles.cell, cellIndex % TABLE_COLUMN_COUNT === 0 && styles.first]}>
            <Cell {...cell} />
          </View>
        ))}
      </View>
    ))}
  </SectionCard>
);

/**
 * Draws only the content. The width belongs to the view around it, so even a cell with nothing to
 * show has to stay in the list, or the cells after it move one column to the left.
 */
function Cell(cell: TableCell) {
  switch (cell.role) {
    case 'value':
      return <ValueWithUnit {...cell} isNarrow color={ThemePalette.themeColor} />;
    case 'tag':
      return (
        <View style={[styles.tag, {backgroundColor: cell.color}]}>
          <SubText t11 bold color={ColorPalette.white}>
            {cell.text}
          </SubText>
        </View>
      );
    // The remaining cells are plain text. An empty text becomes the placeholder for missing data.
    default:
      return (
        <SubText t12 bold color={ColorPalette.f3E3E3E}>
          {cell.text || Constant.NO_DATA_SHOW}
        </SubText>
      );
  }
}

/**
 * Four cells fill a row exactly: 22% + 3 × 26% = 100%. The narrow width goes to the indexes that
 * are multiples of `TABLE_COLUMN_COUNT`, so the widths have to be adapted if that number changes.
 */
const styles = StyleSheet.create({
  table: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: spacing.s12,
    paddingVertical: spacing.s12,
    paddingLeft: spacing.s12,
    borderRadius: radius.card,
    backgroundColor: '#F8F8FA',
  },
  cell: {
    width: '26%',
    minHeight: scaleSize(20),
    justifyContent: 'center',
    alignItems: 'flex-start',
    paddingRight: spacing.s4,
  },
  first: {width: '22%'},
  tag: {paddingHorizontal: spacing.s4, borderRadius: radius.small},
});

/** The strings of panels and the phases of an inverter, as two tables. */
import {StyleSheet, View} from 'react-native';
import {TABLE_COLUMNS, type DeviceRtViewSection, type TableCell} from '@/device/realTimeSections';
import {Constant} from '@/foundation/config/constant';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {MeasuredText, SectionCard, type SectionStyle} from './SectionCard';

type DeviceElectricGridViewProps = Extract<DeviceRtViewSection, {viewType: 'electric'}> & {
  customStyle?: SectionStyle;
};

export const DeviceElectricGridView = ({categoryName, entitys, customStyle}: DeviceElectricGridViewProps) => (
  <SectionCard title={categoryName || Constant.NO_DATA_SHOW} style={customStyle}>
    {entitys.map((cells, index) => (
      <View key={index} style={styles.table}>
        {cells.map((cell, place) => (
          <View key={place} style={[styles.cell, place % TABLE_COLUMNS === 0 && styles.first]}>
            <Cell {...cell} />
          </View>
        ))}
      </View>
    ))}
  </SectionCard>
);

function Cell(cell: TableCell) {
  if (cell.role === 'value') return <MeasuredText {...cell} isNarrow color={ThemePalette.themeColor} />;
  const text = (
    <SubText
      t12
      bold
      color={cell.role === 'tag' ? ColorPalette.white : ColorPalette.f3E3E3E}
      numberOfLines={2}
    >
      {cell.text || Constant.NO_DATA_SHOW}
    </SubText>
  );
  return cell.role === 'tag' ? <View style={[styles.tag, {backgroundColor: cell.color}]}>{text}</View> : text;
}

const styles = StyleSheet.create({
  table: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: spacing.s12,
    padding: spacing.s12,
    borderRadius: radius.card,
    backgroundColor: '#F8F8FA',
  },
  cell: {
    width: '28%',
    minHeight: scaleSize(20),
    justifyContent: 'center',
    alignItems: 'flex-start',
    paddingRight: spacing.s4,
  },
  first: {width: '16%'},
  tag: {paddingHorizontal: spacing.s8, borderRadius: scaleSize(10)},
});

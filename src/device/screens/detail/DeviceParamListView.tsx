/*
 * Shows labelled values in a grid that wraps after each second item. A missing label becomes a
 * placeholder, while the value is passed on unchanged. If there are no values, the grey box is
 * left out and only the card remains.
 */
import {StyleSheet, View} from 'react-native';
import type {DeviceRtViewSection} from '@/device/realTimeSections';
import {Constant} from '@/foundation/config/constant';
import {ColorPalette} from '@/theme/palette';
import {radius, spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {SectionCard, type SectionStyle, ValueWithUnit} from '@/ui/widgets/SectionCard';

/**
 * Takes the sections that are not "electric", so each entry of `entitys` is a single item with a
 * title, a value and a unit.
 */
type DeviceParamListViewProps = Exclude<DeviceRtViewSection, {viewType: 'electric'}> & {
  /** Whether the card shows the name of the group as its title. */
  isHeadComponent?: boolean;
  /**
   * Passed to the card, not to the grey box. The real-time tab uses it to join this card to the
   * one above.
   */
  customStyle?: SectionStyle;
};

/** A card with values of a device and their labels, in two columns. */
export const DeviceParamListView = ({
  categoryName,
  entitys,
  isHeadComponent = true,
  customStyle,
}: DeviceParamListViewProps) => (
  <SectionCard title={isHeadComponent ? categoryName : undefined} style={customStyle}>
    {entitys.length > 0 && (
      <View style={styles.box}>
        {entitys.map(({title, value, unit}, index) => (
          <View key={index} style={styles.item}>
            <SubText t12 color={ColorPalette.f707487}>
              {title || Constant.NO_DATA_SHOW}
            </SubText>
            <ValueWithUnit value={value} unit={unit} color={ColorPalette.f3E3E3E} />
          </View>
        ))}
      </View>
    )}
  </SectionCard>
);

/**
 * Two items of 50% fill a row, so the space between the columns has to come from the right padding
 * inside each item. A column gap would push the second item to the next line.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: spacing.s16,
    padding: spacing.s12,
    borderRadius: radius.card,
    backgroundColor: '#F8F8FA',
  },
  item: {width: '50%', rowGap: spacing.s4, paddingRight: spacing.s8},
});

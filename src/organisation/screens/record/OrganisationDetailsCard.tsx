/*
 * Builds a list of titles and values from the organisation, then draws it as rows with lines
 * between them. A further detail needs just another entry in that list.
 */
import {Fragment} from 'react';
import {StyleSheet, View} from 'react-native';
import {createNameRows} from '@/common/forms/organisationNames';
import {parseBusinessCategoryTitle, parseBusinessTypeName} from '@/domain/parties/businessTexts';
import {i18nt} from '@/foundation/i18n/i18n';
import type {Organization} from '@/store/slices/mine';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {DividingLine} from '@/ui/widgets/DividingLine';
import {SectionCard} from '@/ui/widgets/SectionCard';

/** The type, names, region and category of an organisation. */
export function OrganisationDetailsCard({organisation}: {organisation: Organization}) {
  const {type, nameList, areaInfo, areaId, category} = organisation;
  // Empty names are dropped, while the rows for type, region and category stay even without a
  // value. With two names filled in, the list has 1 + 2 + 2 = 5 rows. The region falls back to its
  // id if its name is not there.
  const details = [
    {title: i18nt('manage224'), value: parseBusinessTypeName(type)},
    ...createNameRows(nameList)
      .filter(({name}) => name !== '')
      .map(({title, name}) => ({title, value: name})),
    {title: i18nt('manage128'), value: areaInfo?.name ?? areaId},
    {title: i18nt('manage121'), value: parseBusinessCategoryTitle(category)},
  ];
  // The title serves as the key, so no two rows may have the same one. The line is drawn before
  // each row but the first, which gives four lines for five rows.
  return (
    <SectionCard>
      {details.map(({title, value}, index) => (
        <Fragment key={title}>
          {index > 0 && <DividingLine />}
          <View style={styles.detail}>
            <SubText t12 color={ColorPalette.f707487}>
              {title}
            </SubText>
            <SubText t15 selectable shouldShowPlaceholder>
              {value}
            </SubText>
          </View>
        </Fragment>
      ))}
    </SectionCard>
  );
}

const styles = StyleSheet.create({detail: {rowGap: spacing.s4}});

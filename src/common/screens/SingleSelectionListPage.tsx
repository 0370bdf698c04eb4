/** Chooses the type or the category of an organisation. */
import {useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {postBack, PostType, type PickerParams} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {
  getBusinessCategoryList,
  getBusinessTypeList,
  type BusinessCategoryEntry,
  type BusinessTypeEntry,
} from '@/foundation/enums/business';
import {i18nt} from '@/foundation/i18n/i18n';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {SubTouchableHighlight} from '@/ui/widgets/SubTouchableHighlight';
import {LightStatusBar} from './LightStatusBar';

type Option = BusinessTypeEntry | BusinessCategoryEntry;

export function SingleSelectionListPage({navigation, route}: ScreenProps<PickerParams<Pick<Option, 'key'>>>) {
  const {type, curParams} = route.params;
  const [chosen, setChosen] = useState(curParams);
  const {bottom} = useInsets();
  const isCategory = type === PostType.MODIFY_BUSINESS_CATEGORY;
  const options: Option[] = isCategory ? getBusinessCategoryList() : getBusinessTypeList();
  const OptionView = isCategory ? CategoryCard : TypeRow;

  const choose = (option: Option) => {
    setChosen(option);
    postBack(navigation, {type, curParams: option});
  };

  return (
    <ScrollView style={CommonStyles.container} contentContainerStyle={{paddingBottom: bottom}}>
      <LightStatusBar />
      {options.map((option, index) => (
        <OptionView
          key={option.key}
          text={i18nt(option.title)}
          isFirst={index === 0}
          isChosen={option.key === chosen?.key}
          onPress={() => choose(option)}
        />
      ))}
    </ScrollView>
  );
}

type OptionViewProps = {text: string; isFirst: boolean; isChosen: boolean; onPress: () => void};

const TypeRow = ({text, isFirst, isChosen, onPress}: OptionViewProps) => (
  <>
    <HorizontalSeparator style={!isFirst && styles.indented} />
    <SubTouchableHighlight
      accessibilityRole="radio"
      aria-checked={isChosen}
      onPress={onPress}
      style={styles.row}
    >
      <View style={styles.content}>
        <SubText t14 color={ColorPalette.f515561} style={styles.text}>
          {text}
        </SubText>
        {isChosen && <Icon name="option-draw" size={scaleSize(16)} color={ThemePalette.themeColor} />}
      </View>
    </SubTouchableHighlight>
  </>
);

const CategoryCard = ({text, isFirst, isChosen, onPress}: OptionViewProps) => (
  <SubTouchableHighlight
    accessibilityRole="radio"
    aria-checked={isChosen}
    underlayColor={isChosen ? ThemePalette.darkThemeColor : ColorPalette.selectColor}
    onPress={onPress}
    style={[styles.card, isFirst && styles.firstCard, isChosen && styles.chosenCard]}
  >
    <View style={styles.content}>
      <SubText t14 color={isChosen ? ColorPalette.white : ColorPalette.f515561} style={styles.text}>
        {text}
      </SubText>
      {isChosen && <Icon name="xiaoyan_check2-02" size={scaleSize(20)} color={ColorPalette.white} />}
    </View>
  </SubTouchableHighlight>
);

const styles = StyleSheet.create({
  row: {backgroundColor: ColorPalette.white},
  indented: {width: 'auto', marginLeft: spacing.s16},
  card: {
    marginHorizontal: spacing.s16,
    marginTop: spacing.s4,
    borderRadius: scaleSize(6),
    backgroundColor: ColorPalette.white,
  },
  firstCard: {marginTop: spacing.s16},
  chosenCard: {backgroundColor: ThemePalette.themeColor},
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: Math.max(touchTarget, spacing.s48),
    paddingHorizontal: spacing.s16,
    paddingVertical: spacing.s8,
  },
  text: {flex: 1, marginRight: spacing.s8},
});

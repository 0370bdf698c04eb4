/*
 * Lets the user pick one entry from a list and returns it to the screen that opened the page. The
 * post type in the route parameters decides both the list and its look: categories appear as
 * separate cards, everything else as rows of business types. A press first moves the mark in local
 * state and then hands the entry to `postBack` together with the unchanged post type. The two
 * option views share one set of props, so the page renders either through the same variable.
 */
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
import {ThemedStatusBar} from './ThemedStatusBar';

type Option = BusinessTypeEntry | BusinessCategoryEntry;

/** Lets the user select the type or the category of an organisation. */
export function SingleSelectionListPage({navigation, route}: ScreenProps<PickerParams<Pick<Option, 'key'>>>) {
  const {type, curParams} = route.params;
  // Holds the earlier choice at first, of which only the key matters: the mark goes to the option
  // with an equal key, so the object itself need not come from the list. Without a choice no
  // option is marked.
  const [selected, setSelected] = useState(curParams);
  const {bottom} = useInsets();
  const isCategory = type === PostType.MODIFY_BUSINESS_CATEGORY;
  const options: Option[] = isCategory ? getBusinessCategoryList() : getBusinessTypeList();
  // The name starts with a capital letter because JSX would read a lower-case one as a built-in
  // element. Both candidates are defined outside the page, so a new render keeps the mounted
  // options.
  const OptionView = isCategory ? CategoryCard : TypeRow;

  const select = (option: Option) => {
    setSelected(option);
    postBack(navigation, {type, curParams: option});
  };

  return (
    <ScrollView style={CommonStyles.container} contentContainerStyle={{paddingBottom: bottom}}>
      <ThemedStatusBar />
      {options.map((option, index) => (
        <OptionView
          key={option.key}
          text={i18nt(option.title)}
          isFirst={index === 0}
          isSelected={option.key === selected?.key}
          onPress={() => select(option)}
        />
      ))}
    </ScrollView>
  );
}

type OptionViewProps = {text: string; isFirst: boolean; isSelected: boolean; onPress: () => void};

/**
 * The separator lies above its row: the first spans the full width, later ones start at the text,
 * and none follows the last row.
 */
const TypeRow = ({text, isFirst, isSelected, onPress}: OptionViewProps) => (
  <>
    <HorizontalSeparator style={!isFirst && styles.indented} />
    <SubTouchableHighlight
      accessibilityRole="radio"
      aria-checked={isSelected}
      onPress={onPress}
      style={styles.row}
    >
      <View style={styles.content}>
        <SubText t14 color={ColorPalette.f515561} style={styles.text}>
          {text}
        </SubText>
        {isSelected && <Icon name="option-draw" size={scaleSize(16)} color={ThemePalette.themeColor} />}
      </View>
    </SubTouchableHighlight>
  </>
);

/**
 * Later styles win in the array, so a selected first card keeps its larger top margin of `s16` and
 * only its background changes.
 */
const CategoryCard = ({text, isFirst, isSelected, onPress}: OptionViewProps) => (
  <SubTouchableHighlight
    accessibilityRole="radio"
    aria-checked={isSelected}
    underlayColor={isSelected ? ThemePalette.darkThemeColor : ColorPalette.selectColor}
    onPress={onPress}
    style={[styles.card, isFirst && styles.firstCard, isSelected && styles.selectedCard]}
  >
    <View style={styles.content}>
      <SubText t14 color={isSelected ? ColorPalette.white : ColorPalette.f515561} style={styles.text}>
        {text}
      </SubText>
      {isSelected && <Icon name="xiaoyan_check2-02" size={scaleSize(20)} color={ColorPalette.white} />}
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
  selectedCard: {backgroundColor: ThemePalette.themeColor},
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: Math.max(touchTarget, spacing.s48),
    paddingHorizontal: spacing.s16,
    paddingVertical: spacing.s8,
  },
  text: {flex: 1, marginRight: spacing.s8},
});

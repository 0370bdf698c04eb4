/** A list of which one or several rows can be chosen. It keeps the choice itself, as the indices of the rows. */
import {useImperativeHandle, type ReactElement, type ReactNode, type Ref} from 'react';
import {StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {useFollowing} from '@/ui/useFollowing';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {SystemMeasureFeild} from '@/ui/widgets/platformValues';
import {QuickTouchable} from '@/ui/widgets/quickTouch';
import {RefreshListView, type RefreshListViewProps} from './RefreshListView';
import {useOpenAt} from './useOpenAt';

export type ChoiceListHandle = {getSelection(): number[]};

type RowRenderer<Option> = (
  option: Option,
  disabled: boolean,
  index: number,
  select: (index: number) => void,
  isChosen: (index: number) => boolean,
) => ReactElement | null;

type ChoiceListProps<Option> = Pick<
  RefreshListViewProps<Option>,
  'refreshable' | 'refreshState' | 'onHeaderRefresh' | 'onFooterRefresh' | 'horizontal' | 'emptyDataComponent'
> & {
  ref?: Ref<ChoiceListHandle>;
  options?: readonly Option[];
  onEntityToShow?: (option: Option) => ReactNode;
  /** What stands at the start of each row, by its index. */
  optionsHeader?: readonly ReactNode[];
  selectedOptions?: readonly number[];
  /** 0 for as many as there are. One more than this drops the choice made first. */
  maxSelectedOptions?: number;
  /** Lets a second tap take a choice back. */
  unchoosedAble?: boolean;
  onSelection?: (indices: number[]) => void;
  disabled?: boolean;
  renderRow?: RowRenderer<Option>;
  renderText?: (option: Option) => ReactNode;
  renderIndicator?: (option: Option) => ReactNode;
  renderSeparator?: () => ReactElement | null;
  optionStyle?: StyleProp<ViewStyle>;
  highlightStyle?: StyleProp<ViewStyle>;
  itemTextStyle?: StyleProp<TextStyle>;
  selectedItemTextStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
};

const NONE: readonly number[] = [];

export function ChoiceList<Option>({
  ref,
  options = [],
  selectedOptions = NONE,
  maxSelectedOptions = 1,
  unchoosedAble = false,
  onSelection,
  disabled = false,
  renderRow,
  renderSeparator,
  style,
  refreshable = false,
  refreshState,
  onHeaderRefresh,
  onFooterRefresh,
  horizontal,
  emptyDataComponent,
  ...look
}: ChoiceListProps<Option>) {
  const [chosen, setChosen] = useFollowing(selectedOptions, hasSameElements);
  useImperativeHandle(ref, () => ({getSelection: () => [...chosen]}));
  const openAtChoice = useOpenAt(options, (_, index) => index === selectedOptions[0]);

  const change = (indices: number[]) => {
    setChosen(indices);
    onSelection?.(indices);
  };
  const isChosen = (index: number) => chosen.includes(index);
  const select = (index: number) => {
    if (disabled) return;
    if (isChosen(index)) {
      if (unchoosedAble) change(chosen.filter(other => other !== index));
      return;
    }
    const isFull = maxSelectedOptions !== 0 && chosen.length >= maxSelectedOptions;
    change([...(isFull ? chosen.slice(1) : chosen), index]);
  };

  return (
    <RefreshListView
      {...openAtChoice}
      data={options}
      extraData={chosen}
      keyExtractor={(_, index) => String(index)}
      refreshable={refreshable}
      refreshState={refreshState}
      onHeaderRefresh={onHeaderRefresh}
      onFooterRefresh={onFooterRefresh}
      horizontal={horizontal}
      emptyDataComponent={emptyDataComponent}
      style={style}
      ItemSeparatorComponent={renderSeparator ?? DefaultSeparator}
      renderItem={({item, index}) =>
        renderRow ? (
          renderRow(item, disabled, index, select, isChosen)
        ) : (
          <ChoiceRow
            {...look}
            option={item}
            header={look.optionsHeader?.[index]}
            isChosen={isChosen(index)}
            canChooseSeveral={maxSelectedOptions !== 1}
            disabled={disabled}
            onPress={() => select(index)}
          />
        )
      }
    />
  );
}

type ChoiceRowProps<Option> = Pick<
  ChoiceListProps<Option>,
  | 'onEntityToShow'
  | 'renderText'
  | 'renderIndicator'
  | 'optionStyle'
  | 'highlightStyle'
  | 'itemTextStyle'
  | 'selectedItemTextStyle'
> & {
  option: Option;
  header: ReactNode;
  isChosen: boolean;
  canChooseSeveral: boolean;
  disabled: boolean;
  onPress: () => void;
};

function ChoiceRow<Option>({
  option,
  header,
  isChosen,
  canChooseSeveral,
  disabled,
  onPress,
  ...look
}: ChoiceRowProps<Option>) {
  const text = look.onEntityToShow ? look.onEntityToShow(option) : (option as ReactNode);
  return (
    <QuickTouchable
      accessibilityRole={canChooseSeveral ? 'checkbox' : 'radio'}
      aria-checked={isChosen}
      activeOpacity={0.7}
      disabled={disabled}
      onPress={onPress}
      style={[styles.row, look.optionStyle, isChosen && look.highlightStyle]}
    >
      {header}
      {look.renderText ? (
        <View style={styles.text}>{look.renderText(option)}</View>
      ) : (
        <SubText t14 style={[styles.text, look.itemTextStyle, isChosen && look.selectedItemTextStyle]}>
          {text}
        </SubText>
      )}
      {isChosen && (
        <View style={styles.indicator}>
          {look.renderIndicator ? (
            look.renderIndicator(option)
          ) : (
            <Icon name="option-draw" size={scaleSize(16)} color={ThemePalette.themeColor} />
          )}
        </View>
      )}
    </QuickTouchable>
  );
}

const DefaultSeparator = () => <HorizontalSeparator style={styles.separator} />;

const hasSameElements = (some: readonly number[], others: readonly number[]) =>
  some.length === others.length && some.every((element, index) => element === others[index]);

const INDICATOR = scaleSize(22);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    width: SystemMeasureFeild.screenWidth,
    minHeight: scaleSize(48),
    paddingHorizontal: scaleSize(16),
    paddingVertical: scaleSize(8),
    backgroundColor: ColorPalette.white,
  },
  // The indicator takes the margin's place, so that a chosen text breaks its lines as before.
  text: {flex: 1, marginRight: INDICATOR},
  indicator: {
    width: INDICATOR,
    height: INDICATOR,
    marginLeft: -INDICATOR,
    alignItems: 'center',
    justifyContent: 'center',
  },
  separator: {borderLeftWidth: scaleSize(16), borderLeftColor: ColorPalette.white},
});

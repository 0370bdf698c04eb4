/*
 * Shows options as rows and keeps the selection as a list of indices, the earliest selected first.
 * A press reaches `select`, which applies the rules for limits and deselection, and `change` then
 * stores the result and reports it to the parent. The parent can replace the selection through
 * `selectedOptions` or read it through the ref. Rows are drawn by `ChoiceRow`, which has no state
 * of its own, or by the parent's `renderRow`, which gets the same `select` and `isChosen`.
 */
import {useImperativeHandle, type ReactElement, type ReactNode, type Ref} from 'react';
import {StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {useSyncedState} from '@/ui/useSyncedState';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {SystemMeasureFeild} from '@/ui/widgets/platformValues';
import {UnthrottledTouchable} from '@/ui/widgets/unthrottledTouchables';
import {RefreshListView, type RefreshListViewProps} from './RefreshListView';
import {useInitialScroll} from './useInitialScroll';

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
  /**
   * Returns the content of a row's text. It has no effect if `renderText` is given.
   */
  onEntityToShow?: (option: Option) => ReactNode;
  /** One element for each row, such as an icon, which is shown at the start of the row. */
  optionsHeader?: readonly ReactNode[];
  /**
   * The order matters: the first index is the row that the list scrolls to initially and the first
   * to be dropped at the limit.
   */
  selectedOptions?: readonly number[];
  /** 0 for no limit. If the limit is exceeded, the row that was selected first is deselected. */
  maxSelectedOptions?: number;
  /** Lets the user deselect a row by pressing it again. */
  unchoosedAble?: boolean;
  /**
   * Receives the whole new selection after a press has changed it, but is not called when
   * `selectedOptions` changes.
   */
  onSelection?: (indices: number[]) => void;
  disabled?: boolean;
  /**
   * Replaces the standard row, so the props for its header, text, indicator and styles then have
   * no effect.
   */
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

/** A list with one or several selectable rows. It stores the selection itself, as the indices of the rows. */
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
  ...rowProps
}: ChoiceListProps<Option>) {
  // The comparison is by content, so a parent that passes a new but equal array with each render
  // does not undo the user's choice.
  const [chosen, setChosen] = useSyncedState(selectedOptions, hasSameElements);
  // Without a dependency list the handle is renewed after each render, so it returns the current
  // selection. The copy keeps callers from modifying the state.
  useImperativeHandle(ref, () => ({getSelection: () => [...chosen]}));
  // Looks at the parent's selection, not at `chosen`. If it is empty, `selectedOptions[0]` is
  // undefined and no row matches.
  const initialScroll = useInitialScroll(options, (_, index) => index === selectedOptions[0]);

  const change = (indices: number[]) => {
    setChosen(indices);
    onSelection?.(indices);
  };
  const isChosen = (index: number) => chosen.includes(index);
  // With a limit of 2 and `[0, 1]` selected, a press on row 4 drops the 0 and gives `[1, 4]`. With
  // the default limit of 1, `[1]` and a press on row 3 give `[3]`, as with radio buttons.
  const select = (index: number) => {
    // `ChoiceRow` blocks presses itself, but a row from `renderRow` may call `select` even if the
    // list is disabled.
    if (disabled) return;
    if (isChosen(index)) {
      // Otherwise a press on a selected row changes nothing, and the parent is not notified.
      if (unchoosedAble) change(chosen.filter(other => other !== index));
      return;
    }
    const isFull = maxSelectedOptions !== 0 && chosen.length >= maxSelectedOptions;
    change([...(isFull ? chosen.slice(1) : chosen), index]);
  };

  // Keys and selection both use indices, so equal options remain distinct rows. If the options are
  // reordered, however, the selection stays with the positions and not with the options.
  // `extraData` hands over the selection because `data` does not change with a press.
  return (
    <RefreshListView
      {...initialScroll}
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
            {...rowProps}
            option={item}
            header={rowProps.optionsHeader?.[index]}
            isChosen={isChosen(index)}
            canSelectSeveral={maxSelectedOptions !== 1}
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
  /**
   * Undefined, and thus nothing is shown, if `optionsHeader` is missing or has no element for this
   * row.
   */
  header: ReactNode;
  isChosen: boolean;
  /**
   * Also true for a limit of 0. It decides whether screen readers hear of a checkbox or a radio
   * button.
   */
  canSelectSeveral: boolean;
  disabled: boolean;
  onPress: () => void;
};

function ChoiceRow<Option>({
  option,
  header,
  isChosen,
  canSelectSeveral,
  disabled,
  onPress,
  ...rowProps
}: ChoiceRowProps<Option>) {
  // Without `onEntityToShow` the option itself is the text, so it must be something React can
  // render, such as a string. For plain objects, pass `onEntityToShow` or `renderText`.
  const text = rowProps.onEntityToShow ? rowProps.onEntityToShow(option) : (option as ReactNode);
  return (
    <UnthrottledTouchable
      accessibilityRole={canSelectSeveral ? 'checkbox' : 'radio'}
      aria-checked={isChosen}
      activeOpacity={0.7}
      disabled={disabled}
      onPress={onPress}
      style={[styles.row, rowProps.optionStyle, isChosen && rowProps.highlightStyle]}
    >
      {header}
      {rowProps.renderText ? (
        <View style={styles.text}>{rowProps.renderText(option)}</View>
      ) : (
        <SubText
          t14
          style={[styles.text, rowProps.itemTextStyle, isChosen && rowProps.selectedItemTextStyle]}
        >
          {text}
        </SubText>
      )}
      {isChosen && (
        <View style={styles.indicator}>
          {rowProps.renderIndicator ? (
            rowProps.renderIndicator(option)
          ) : (
            <Icon name="option-draw" size={scaleSize(16)} color={ThemePalette.themeColor} />
          )}
        </View>
      )}
    </UnthrottledTouchable>
  );
}

/**
 * The left border has the white of the rows and the width of their padding, so it looks like a
 * part of the row.
 */
const DefaultSeparator = () => <HorizontalSeparator style={styles.separator} />;

/**
 * The order counts: `[0, 1]` and `[1, 0]` differ, because they drop different rows at the limit.
 */
const hasSameElements = (some: readonly number[], others: readonly number[]) =>
  some.length === others.length && some.every((element, index) => element === others[index]);

/**
 * Serves as the size of the indicator, as the margin of the text and, negated, as the margin that
 * pulls the indicator over it. The three must stay equal.
 */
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
  // The indicator covers this margin, so that the text does not wrap differently when the row is selected.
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

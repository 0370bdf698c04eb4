import type {Ref} from 'react';
import {StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {Icon} from '@/ui/icons/Icon';
import {TapShield} from '@/ui/feedback/TapShield';
import {EmptyView} from '@/ui/lists/EmptyView';
import {RefreshListView, type RefreshListViewProps} from '@/ui/lists/RefreshListView';
import {useFirstRowFocus} from '@/ui/lists/useFirstRowFocus';
import {useInitialScroll} from '@/ui/lists/useInitialScroll';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {Breadcrumbs} from './Breadcrumbs';
import {Divider} from './Divider';
import {SubTouchableOpacity} from './SubTouchableOpacity';

type AreaRecord = {id: string | number; name: string; level?: number; totalLevel?: number};

type AreaPickerProps<Area> = Pick<RefreshListViewProps<Area>, 'refreshState' | 'onHeaderRefresh'> & {
  /** The path to the areas that are listed, from the country down. */
  breadcrumbsDatas?: readonly Area[];
  listDatas?: readonly Area[];
  choosedId?: string | number;
  /** Returns whether an area has none below it. Only such an area gets a tick when it is selected. */
  checkIsLastLevel?: (totalLevel?: number, level?: number) => boolean;
  onListItemClicked: (area: Area) => void;
  /** Gets the path down to the pressed area. */
  onBreadcrumbsItemClicked: (path: Area[]) => void;
};

/**
 * Lets the user select an area level by level, from the country down to the district. The parent component loads the
 * areas of each level and stores the path.
 */
export function AreaPicker<Area extends AreaRecord>({
  breadcrumbsDatas = [],
  listDatas = [],
  choosedId,
  checkIsLastLevel,
  onListItemClicked,
  onBreadcrumbsItemClicked,
  ...listState
}: AreaPickerProps<Area>) {
  const insets = useInsets();
  const {expectNewRows, firstRowRef} = useFirstRowFocus();
  const isLastLevel = (area: Area) => checkIsLastLevel?.(area.totalLevel, area.level) === true;
  const isTicked = (area: Area) => area.id === choosedId && isLastLevel(area);

  return (
    <View style={styles.page}>
      <Breadcrumbs
        title={i18nt('index_11_1_0')}
        path={breadcrumbsDatas}
        onPress={path => {
          expectNewRows();
          onBreadcrumbsItemClicked(path);
        }}
      />
      <AreaList
        {...listState}
        // A new `key` for each level remounts the list, so that it scrolls to the selected area.
        key={listDatas[0]?.id}
        areas={listDatas}
        choosedId={choosedId}
        isTicked={isTicked}
        firstRowRef={firstRowRef}
        onPress={area => {
          // The rows of the last level stay after a press, and so does the focus.
          if (!isLastLevel(area)) expectNewRows();
          onListItemClicked(area);
        }}
      />
      <View style={{height: insets.bottom}} />
      {/* Ignores the second tap of a double tap, which could hit an area of the next level. */}
      <TapShield key={`above ${listDatas[0]?.id}`} />
    </View>
  );
}

type AreaListProps<Area> = Pick<AreaPickerProps<Area>, 'refreshState' | 'onHeaderRefresh'> & {
  areas: readonly Area[];
  choosedId?: string | number;
  isTicked: (area: Area) => boolean;
  firstRowRef: Ref<View>;
  onPress: (area: Area) => void;
};

function AreaList<Area extends AreaRecord>({
  areas,
  choosedId,
  isTicked,
  firstRowRef,
  onPress,
  ...listState
}: AreaListProps<Area>) {
  const initialScroll = useInitialScroll(areas, ({id}) => id === choosedId);
  return (
    <RefreshListView
      {...initialScroll}
      {...listState}
      data={areas}
      emptyDataComponent={<EmptyView bgColor={ColorPalette.white} />}
      keyExtractor={(_, index) => String(index)}
      showsVerticalScrollIndicator={false}
      style={styles.list}
      renderItem={({item, index}) => (
        <AreaRow
          ref={index === 0 ? firstRowRef : undefined}
          name={item.name}
          isChosen={isTicked(item)}
          onPress={() => onPress(item)}
        />
      )}
    />
  );
}

type AreaRowProps = {ref?: Ref<View>; name: string; isChosen: boolean; onPress: () => void};

function AreaRow({ref, name, isChosen, onPress}: AreaRowProps) {
  return (
    <>
      <SubTouchableOpacity
        ref={ref}
        accessibilityRole="radio"
        aria-checked={isChosen}
        style={styles.row}
        onPress={onPress}
      >
        <SubText t15 color={ColorPalette.f686666} style={styles.rowText}>
          {name}
        </SubText>
        {isChosen && <Icon name="option-draw" size={scaleSize(16)} color={ThemePalette.themeColor} />}
      </SubTouchableOpacity>
      <Divider style={styles.divider} />
    </>
  );
}

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: ColorPalette.windowBgColor},
  list: {flex: 1, marginTop: scaleSize(8), backgroundColor: ColorPalette.white},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: scaleSize(48),
    paddingHorizontal: scaleSize(16),
    paddingVertical: scaleSize(12),
  },
  rowText: {flex: 1},
  divider: {marginHorizontal: scaleSize(16)},
});

/** Goes down a tree of areas, from country to district. The owner loads the areas and keeps the way taken. */
import type {Ref} from 'react';
import {StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {Icon} from '@/ui/icons/Icon';
import {TapShield} from '@/ui/feedback/TapShield';
import {EmptyView} from '@/ui/lists/EmptyView';
import {RefreshListView, type RefreshListViewProps} from '@/ui/lists/RefreshListView';
import {useFirstRow} from '@/ui/lists/useFirstRow';
import {useOpenAt} from '@/ui/lists/useOpenAt';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {Breadcrumbs} from './Breadcrumbs';
import {Divider} from './Divider';
import {SubTouchableOpacity} from './SubTouchableOpacity';

type AreaRecord = {id: string | number; name: string; level?: number; totalLevel?: number};

type AreaPickerProps<Area> = Pick<RefreshListViewProps<Area>, 'refreshState' | 'onHeaderRefresh'> & {
  /** The areas chosen so far, each inside the one before it. */
  breadcrumbsDatas?: readonly Area[];
  listDatas?: readonly Area[];
  choosedId?: string | number;
  /** Tells an area that has none below it. Only such an area gets a tick. */
  checkIsLastLevel?: (totalLevel?: number, level?: number) => boolean;
  onListItemClicked: (area: Area) => void;
  /** Gets the way up to and with the area that was pressed. */
  onBreadcrumbsItemClicked: (path: Area[]) => void;
};

export function AreaPicker<Area extends AreaRecord>({
  breadcrumbsDatas = [],
  listDatas = [],
  choosedId,
  checkIsLastLevel,
  onListItemClicked,
  onBreadcrumbsItemClicked,
  ...state
}: AreaPickerProps<Area>) {
  const insets = useInsets();
  const {leave, firstRow} = useFirstRow();
  const isLast = (area: Area) => checkIsLastLevel?.(area.totalLevel, area.level) === true;
  const isTicked = (area: Area) => area.id === choosedId && isLast(area);

  return (
    <View style={styles.page}>
      <Breadcrumbs
        title={i18nt('index_11_1_0')}
        path={breadcrumbsDatas}
        onPress={path => {
          leave();
          onBreadcrumbsItemClicked(path);
        }}
      />
      <AreaList
        {...state}
        // Each level opens anew at its chosen area.
        key={listDatas[0]?.id}
        areas={listDatas}
        choosedId={choosedId}
        isTicked={isTicked}
        firstRow={firstRow}
        onPress={area => {
          // Nothing lies below the last level, so its rows stay.
          if (!isLast(area)) leave();
          onListItemClicked(area);
        }}
      />
      <View style={{height: insets.bottom}} />
      {/* The next level can come between the two taps on what lies above it. */}
      <TapShield key={`above ${listDatas[0]?.id}`} />
    </View>
  );
}

type AreaListProps<Area> = Pick<AreaPickerProps<Area>, 'refreshState' | 'onHeaderRefresh'> & {
  areas: readonly Area[];
  choosedId?: string | number;
  isTicked: (area: Area) => boolean;
  firstRow: Ref<View>;
  onPress: (area: Area) => void;
};

function AreaList<Area extends AreaRecord>({
  areas,
  choosedId,
  isTicked,
  firstRow,
  onPress,
  ...state
}: AreaListProps<Area>) {
  const openAtChoice = useOpenAt(areas, ({id}) => id === choosedId);
  return (
    <RefreshListView
      {...openAtChoice}
      {...state}
      data={areas}
      emptyDataComponent={<EmptyView bgColor={ColorPalette.white} />}
      keyExtractor={(_, index) => String(index)}
      showsVerticalScrollIndicator={false}
      style={styles.list}
      renderItem={({item, index}) => (
        <AreaRow
          ref={index === 0 ? firstRow : undefined}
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

/** Goes down a tree of areas, from country to district. The owner loads the areas and keeps the way taken. */
import {useRef} from 'react';
import {FlatList, ScrollView, StyleSheet, TouchableOpacity, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {useInsets} from '@/ui/useInsets';
import {Icon} from '@/ui/icons/Icon';
import {EmptyView} from '@/ui/lists/EmptyView';
import {SubText} from '@/ui/text/SubText';
import {Divider} from './Divider';

type AreaRecord = {id: string | number; name: string; level: number; totalLevel?: number};

type AreaPickerProps<Area> = {
  /** The areas chosen so far, each inside the one before it. */
  breadcrumbsDatas?: readonly Area[];
  listDatas?: readonly Area[];
  choosedId?: string | number;
  /** Tells an area that has none below it. Only such an area gets a tick. */
  checkIsLastLevel?: (totalLevel: number | undefined, level: number) => boolean;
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
}: AreaPickerProps<Area>) {
  const insets = useInsets();
  const isChosen = (area: Area) =>
    area.id === choosedId && checkIsLastLevel?.(area.totalLevel, area.level) === true;

  return (
    <View style={styles.page}>
      <Breadcrumbs areas={breadcrumbsDatas} onPress={onBreadcrumbsItemClicked} />
      {listDatas.length === 0 ? (
        <View style={styles.list}>
          <View style={styles.empty}>
            <EmptyView bgColor={ColorPalette.white} />
          </View>
        </View>
      ) : (
        <FlatList
          data={listDatas}
          keyExtractor={(_, index) => String(index)}
          showsVerticalScrollIndicator={false}
          style={styles.list}
          renderItem={({item}) => (
            <AreaRow name={item.name} isChosen={isChosen(item)} onPress={() => onListItemClicked(item)} />
          )}
        />
      )}
      <View style={{height: insets.bottom}} />
    </View>
  );
}

type BreadcrumbsProps<Area> = {areas: readonly Area[]; onPress: (path: Area[]) => void};

function Breadcrumbs<Area extends AreaRecord>({areas, onPress}: BreadcrumbsProps<Area>) {
  const scroll = useRef<ScrollView>(null);
  return (
    <ScrollView
      ref={scroll}
      horizontal
      showsHorizontalScrollIndicator={false}
      // The last area chosen is the one that matters, and a long way does not fit.
      onContentSizeChange={() => scroll.current?.scrollToEnd()}
      style={styles.crumbs}
      contentContainerStyle={styles.crumbsContent}
    >
      <SubText t14 color={ColorPalette.f686666}>
        {i18nt('index_11_1_0')}:{' '}
      </SubText>
      {areas.map((area, index) => {
        const isLast = index === areas.length - 1;
        return (
          <View key={area.id} style={styles.crumb}>
            <TouchableOpacity
              accessibilityRole="button"
              style={styles.crumbTouch}
              onPress={() => onPress(areas.slice(0, index + 1))}
            >
              <SubText
                t14
                numberOfLines={1}
                color={isLast ? ThemePalette.themeColor : ColorPalette.f686666}
                style={styles.crumbText}
              >
                {area.name}
              </SubText>
            </TouchableOpacity>
            {!isLast && <Icon name="arrow-into" size={scaleSize(16)} color={ColorPalette.f686666} />}
          </View>
        );
      })}
    </ScrollView>
  );
}

function AreaRow({name, isChosen, onPress}: {name: string; isChosen: boolean; onPress: () => void}) {
  return (
    <>
      <TouchableOpacity
        accessibilityRole="radio"
        aria-checked={isChosen}
        style={styles.row}
        onPress={onPress}
      >
        <SubText t15 color={ColorPalette.f686666} style={styles.rowText}>
          {name}
        </SubText>
        {isChosen && <Icon name="option-draw" size={scaleSize(16)} color={ThemePalette.themeColor} />}
      </TouchableOpacity>
      <Divider style={styles.divider} />
    </>
  );
}

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: ColorPalette.windowBgColor},
  crumbs: {flexGrow: 0, height: scaleSize(48), backgroundColor: ColorPalette.white},
  crumbsContent: {alignItems: 'center', paddingHorizontal: scaleSize(16)},
  crumb: {flexDirection: 'row', alignItems: 'center'},
  crumbTouch: {height: scaleSize(48), justifyContent: 'center'},
  crumbText: {maxWidth: scaleSize(120)},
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
  empty: {marginTop: '30%'},
});

import {useLayoutEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {postBack} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {HeaderTextButton} from '@/common/screens/HeaderTextButton';
import {SearchField} from '@/common/screens/search/SearchField';
import {useDebouncedText} from '@/common/screens/search/useDebouncedText';
import {ThemedStatusBar} from '@/common/screens/ThemedStatusBar';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {withColonAndSpace} from '@/foundation/i18n/separators';
import {REQUEST_FIRMWARE_PACKAGES} from '@/maintenance/firmwareActions';
import type {FirmwarePackage} from '@/maintenance/services/firmwareService';
import {useRequest} from '@/store/useRequest';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {EmptyView} from '@/ui/lists/EmptyView';
import {RefreshListView} from '@/ui/lists/RefreshListView';
import {usePagedList} from '@/ui/lists/usePagedList';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {PackageRow} from './PackageRow';

const {SORT_DIRECTION, DEFAULT_LIST_PAGE_SIZE} = ApiConfig;

/** A page on which the user selects the firmware package for an upgrade of a device. */
export function ChooseFirmWarePackagePage({navigation, route}: ScreenProps<{productId: number | string}>) {
  const {productId: productKey} = route.params;
  const request = useRequest();
  const [keyword, setKeyword] = useState('');
  const name = useDebouncedText(keyword.trim() && keyword);
  const [isNewestFirst, setNewestFirst] = useState(true);
  const direction = isNewestFirst ? SORT_DIRECTION.DESC : SORT_DIRECTION.ASC;
  const [chosen, setChosen] = useState<FirmwarePackage>();

  const list = usePagedList<FirmwarePackage>({
    pageSize: DEFAULT_LIST_PAGE_SIZE,
    queryKey: `${direction} ${name}`,
    keepsPreviousRows: true,
    identify: ({id}) => id,
    load: (page, onResult) =>
      request(REQUEST_FIRMWARE_PACKAGES, {productKey, name, page, direction}, (ok, packages) =>
        onResult(ok && packages ? {...packages, rows: packages.data} : undefined),
      ),
  });

  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <HeaderTextButton
          title={i18nt('plant13')}
          isActive={chosen !== undefined}
          onPress={() => chosen && postBack(navigation, chosen)}
        />
      ),
    });
  }, [navigation, chosen]);

  return (
    <View style={CommonStyles.container}>
      <ThemedStatusBar />
      <SearchField
        keyword={keyword}
        placeholder={i18nt('firmware_package_search_placeholder')}
        onChange={setKeyword}
      />
      <View style={styles.bar}>
        <SubText t13 color={ColorPalette.f707487} style={styles.count}>
          {withColonAndSpace(i18nt('device559'))}
          <SubText t13 theme>
            {list.total ?? Constant.NO_DATA_SHOW}
          </SubText>
        </SubText>
        <SubTouchableOpacity onPress={() => setNewestFirst(!isNewestFirst)} style={styles.order}>
          <Icon name="clock" size={scaleSize(16)} color={ColorPalette.f707487} />
          <SubText t13 color={ColorPalette.f707487} style={styles.orderText}>
            {i18nt(isNewestFirst ? 'firmware_time_reverse_sequence' : 'firmware_time_positive_sequence')}
          </SubText>
        </SubTouchableOpacity>
      </View>
      <RefreshListView
        {...list}
        renderItem={({item}) => (
          <PackageRow
            pack={item}
            isChosen={item.id === chosen?.id}
            onPress={() => setChosen(item.id === chosen?.id ? undefined : item)}
          />
        )}
        keyExtractor={({id}) => String(id)}
        extraData={chosen}
        refreshable
        keyboardShouldPersistTaps="handled"
        emptyDataComponent={<EmptyView />}
        style={styles.list}
        contentContainerStyle={styles.rows}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s16,
    paddingHorizontal: spacing.s16,
    backgroundColor: ColorPalette.white,
  },
  count: {flex: 1},
  order: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s4,
    minHeight: touchTarget,
  },
  orderText: {flexShrink: 1},
  list: {flex: 1},
  rows: {paddingTop: spacing.s8},
});

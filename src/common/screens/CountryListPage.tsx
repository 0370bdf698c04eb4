/*
 * Shows the country list of the store and sends the tapped country to the previous screen. The
 * post type decides which of two requests fills the list: the one with a keyword for a personal
 * account, or the plain one. What the user types goes through a debounce before it reaches the
 * request, while the highlighting in the rows follows the typing directly.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {type PickerParams, postBack, PostType} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {i18nt} from '@/foundation/i18n/i18n';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import {useAppSelector} from '@/store/hooks';
import {useQuery} from '@/store/useQuery';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {EmptyView} from '@/ui/lists/EmptyView';
import {RefreshListView} from '@/ui/lists/RefreshListView';
import {useInitialScroll} from '@/ui/lists/useInitialScroll';
import {useInsets} from '@/ui/useInsets';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {getListRefreshProps} from './getListRefreshProps';
import {KeyboardAvoidingArea} from './KeyboardAvoidingArea';
import {RadioRow} from './RadioRow';
import {HighlightedText} from './search/HighlightedText';
import {SearchField} from './search/SearchField';
import {useDebouncedText} from './search/useDebouncedText';
import {ThemedStatusBar} from './ThemedStatusBar';

/** Lets the user select a country. For a personal account, the list has a search field. */
export function CountryListPage({navigation, route}: ScreenProps<PickerParams<Pick<AreaInfo, 'code'>>>) {
  const {type, curParams} = route.params;
  const isSearchable = type === PostType.MODIFY_PERSONAL_COUNTRY;
  const countries = useAppSelector(state => state.start.countryList);
  // A local copy of the choice, so that the tick moves to the tapped row at once, without waiting
  // for new route parameters.
  const [selected, setSelected] = useState(curParams);
  const [keyword, setKeyword] = useState('');
  // Only this delayed text goes into the request and the `queryKey` of the list, so that typing a
  // word does not start a request for each letter.
  const settledKeyword = useDebouncedText(keyword);
  const {bottom} = useInsets();
  // Looks for `curParams`, not `selected`, so the position depends on the country with which the
  // page was opened and not on a later tap.
  const initialScrollProps = useInitialScroll(countries, ({code}) => code === curParams?.code);

  // Hooks must run in the same order in each render, so both queries are called and one of them
  // gets `undefined` instead of parameters. An empty keyword is also sent as `undefined`, not as
  // an empty text.
  const searchQuery = useQuery(
    'EFFECT/GET_ALL_COUNTRY_LIST',
    isSearchable ? {keyword: settledKeyword || undefined} : undefined,
  );
  // The counterpart of `searchQuery`: exactly one of the two has parameters. The refresh
  // properties of the list must come from that same one, so keep the conditions alike.
  const listQuery = useQuery('EFFECT/GET_COUNTRY_LIST', isSearchable ? undefined : {});

  // The page receives only a `code` but returns the whole country. `type` goes back unchanged with
  // it.
  const select = (country: AreaInfo) => {
    setSelected(country);
    postBack(navigation, {type, curParams: country});
  };

  return (
    <View style={CommonStyles.container}>
      <ThemedStatusBar />
      {isSearchable && (
        <SearchField keyword={keyword} placeholder={i18nt('tagaddmainpage_3')} onChange={setKeyword} />
      )}
      <KeyboardAvoidingArea>
        <RefreshListView
          {...initialScrollProps}
          {...getListRefreshProps(isSearchable ? searchQuery : listQuery)}
          queryKey={settledKeyword}
          data={countries}
          emptyDataComponent={<EmptyView />}
          keyExtractor={({id}) => String(id)}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          automaticallyAdjustKeyboardInsets
          contentContainerStyle={{paddingBottom: bottom}}
          renderItem={({item}) => (
            <>
              <RadioRow isSelected={item.code === selected?.code} onPress={() => select(item)}>
                <HighlightedText t14 color={ColorPalette.f515561} text={item.name} keyword={keyword} />
              </RadioRow>
              <HorizontalSeparator />
            </>
          )}
        />
      </KeyboardAvoidingArea>
    </View>
  );
}

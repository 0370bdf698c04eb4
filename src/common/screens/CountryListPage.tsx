import {useState} from 'react';
import {View} from 'react-native';
import {postBack, PostType, type PickerParams} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {i18nt} from '@/foundation/i18n/i18n';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import {useAppSelector} from '@/store/hooks';
import {useAnswer} from '@/store/useAnswer';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {EmptyView} from '@/ui/lists/EmptyView';
import {RefreshListView} from '@/ui/lists/RefreshListView';
import {useOpenAt} from '@/ui/lists/useOpenAt';
import {useInsets} from '@/ui/useInsets';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {KeyboardRoom} from './KeyboardRoom';
import {LightStatusBar} from './LightStatusBar';
import {offerState} from './offerState';
import {SearchField} from './search/SearchField';
import {TextWithMatch} from './search/TextWithMatch';
import {useSettled} from './search/useSettled';
import {TickRow} from './TickRow';

/** Lets the user select a country. For a personal account, the list has a search field. */
export function CountryListPage({navigation, route}: ScreenProps<PickerParams<Pick<AreaInfo, 'code'>>>) {
  const {type, curParams} = route.params;
  const isSearchable = type === PostType.MODIFY_PERSONAL_COUNTRY;
  const countries = useAppSelector(state => state.start.countryList);
  const [selected, setSelected] = useState(curParams);
  const [keyword, setKeyword] = useState('');
  const settledKeyword = useSettled(keyword);
  const {bottom} = useInsets();
  const initialScrollProps = useOpenAt(countries, ({code}) => code === curParams?.code);

  const searchQuery = useAnswer(
    'EFFECT/GET_ALL_COUNTRY_LIST',
    isSearchable ? {keyword: settledKeyword || undefined} : undefined,
  );
  const listQuery = useAnswer('EFFECT/GET_COUNTRY_LIST', isSearchable ? undefined : {});

  const select = (country: AreaInfo) => {
    setSelected(country);
    postBack(navigation, {type, curParams: country});
  };

  return (
    <View style={CommonStyles.container}>
      <LightStatusBar />
      {isSearchable && (
        <SearchField keyword={keyword} placeholder={i18nt('tagaddmainpage_3')} onChange={setKeyword} />
      )}
      <KeyboardRoom>
        <RefreshListView
          {...initialScrollProps}
          {...offerState(isSearchable ? searchQuery : listQuery)}
          question={settledKeyword}
          data={countries}
          emptyDataComponent={<EmptyView />}
          keyExtractor={({id}) => String(id)}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          automaticallyAdjustKeyboardInsets
          contentContainerStyle={{paddingBottom: bottom}}
          renderItem={({item}) => (
            <>
              <TickRow isChosen={item.code === selected?.code} onPress={() => select(item)}>
                <TextWithMatch t14 color={ColorPalette.f515561} text={item.name} keyword={keyword} />
              </TickRow>
              <HorizontalSeparator />
            </>
          )}
        />
      </KeyboardRoom>
    </View>
  );
}

/*
 * Requests the calling codes, shows them from the store with the current one marked, and sends the
 * chosen entry to the previous screen. `ChoiceList` selects by position, so the current calling
 * code is turned into an index and the tapped index back into an entry.
 */
import {View} from 'react-native';
import {type PhonePrefixPost, postBack} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {findPhonePrefixIndex, type PhonePrefixBean} from '@/foundation/location/phonePrefix';
import {REQUEST_PHONEPREFIXS} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import {useQuery} from '@/store/useQuery';
import {CommonStyles} from '@/theme/commonStyles';
import {ChoiceList} from '@/ui/lists/ChoiceList';
import {EmptyView} from '@/ui/lists/EmptyView';
import {getListRefreshProps} from './getListRefreshProps';
import {ThemedStatusBar} from './ThemedStatusBar';

/**
 * Lets the user select the country calling code of a mobile number. The route parameters are the current calling code.
 */
export function PhoneAreaCodeListPage({
  navigation,
  route,
}: ScreenProps<Partial<PhonePrefixBean> | undefined>) {
  const prefixes = useAppSelector(state => state.common.phonePrefixs);
  const query = useQuery(REQUEST_PHONEPREFIXS, {});
  // Worked out in each render, because the prefixes may arrive only after the page has opened. The
  // route parameters can be missing, and a negative result leaves all rows unmarked.
  const selectedIndex = findPhonePrefixIndex(prefixes, route.params?.phonePrefix);

  // An empty selection, or a position without an entry, posts nothing and leaves the page as it
  // is.
  const select = ([index]: number[]) => {
    const phonePrefix = index === undefined ? undefined : prefixes[index];
    if (!phonePrefix) return;
    // Carries the name of this page instead of a `type`, because the route parameters hold only a
    // calling code and no post type to return.
    const post: PhonePrefixPost = {pageName: 'PhoneAreaCodeListPage', phonePrefix};
    postBack(navigation, post);
  };

  return (
    <View style={CommonStyles.containerWhite}>
      <ThemedStatusBar />
      <ChoiceList
        {...getListRefreshProps(query)}
        emptyDataComponent={<EmptyView />}
        options={prefixes}
        onEntityToShow={({countryName, phonePrefix}) => `${countryName} + ${phonePrefix}`}
        selectedOptions={selectedIndex < 0 ? [] : [selectedIndex]}
        onSelection={select}
      />
    </View>
  );
}

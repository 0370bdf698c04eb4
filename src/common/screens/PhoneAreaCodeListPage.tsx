/** Chooses the international prefix of a mobile number. */
import {useEffect} from 'react';
import {View} from 'react-native';
import {postBack, type PhonePrefixPost} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {findPhonePrefixIndex, type PhonePrefixBean} from '@/foundation/location/phonePrefix';
import {REQUEST_PHONEPREFIXS} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {CommonStyles} from '@/theme/commonStyles';
import {ChoiceList} from '@/ui/lists/ChoiceList';
import {LightStatusBar} from './LightStatusBar';

/** Opened with the prefix that is chosen at present. */
export function PhoneAreaCodeListPage({
  navigation,
  route,
}: ScreenProps<Partial<PhonePrefixBean> | undefined>) {
  const dispatch = useAppDispatch();
  const prefixes = useAppSelector(state => state.common.phonePrefixs);
  const chosen = findPhonePrefixIndex(prefixes, route.params?.phonePrefix);

  useEffect(() => {
    dispatch({type: REQUEST_PHONEPREFIXS});
  }, [dispatch]);

  const choose = ([index]: number[]) => {
    const phonePrefix = index === undefined ? undefined : prefixes[index];
    if (!phonePrefix) return;
    const post: PhonePrefixPost = {pageName: 'PhoneAreaCodeListPage', phonePrefix};
    postBack(navigation, post);
  };

  return (
    <View style={CommonStyles.containerWhite}>
      <LightStatusBar />
      <ChoiceList
        options={prefixes}
        onEntityToShow={({countryName, phonePrefix}) => `${countryName} + ${phonePrefix}`}
        selectedOptions={chosen < 0 ? [] : [chosen]}
        onSelection={choose}
      />
    </View>
  );
}

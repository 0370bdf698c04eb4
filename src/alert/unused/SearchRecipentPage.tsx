import {View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {CommonStyles} from '@/theme/commonStyles';
import {useInsets} from '@/ui/useInsets';
import {SearchBar} from '@/ui/widgets/SearchBar';

/** Will search recipients of notifications. So far, there is only the search field. */
export function SearchRecipentPage() {
  const {top} = useInsets();
  return (
    <View style={[CommonStyles.container, {paddingTop: top}]}>
      <SearchBar placeholder={i18nt('devicesearchpage_1')} rightText={i18nt('devicesearchpage_2')} />
    </View>
  );
}

/*
 * Lists the available notification frequencies as radio rows and hands the pressed one back to the
 * page that opened this one. Nothing is saved here: the settings page puts the posted item into
 * its form.
 */
import {useState} from 'react';
import {ScrollView, View} from 'react-native';
import {postBack, PostType} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {RadioRow} from '@/common/screens/RadioRow';
import {getAlertMessageFrequencyList} from '@/domain/alerts/alertLevelsAndStatuses';
import {AlarmFrequencyType, type AlarmFrequencyTypeItem} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {BottomInset} from '@/ui/lists/BottomInset';
import {SubText} from '@/ui/text/SubText';
import {Divider} from '@/ui/widgets/Divider';

/** A page on which the user selects how soon a notification is sent after the start of an alert. */
export function AlarmFrequencyPage({
  navigation,
  route,
}: ScreenProps<{curParams?: AlarmFrequencyTypeItem} | undefined>) {
  // Only the key is kept, so the row is found even if the passed item is another object than the
  // one in the list. Without a passed item, HIGH is marked.
  const [selectedKey, setSelectedKey] = useState(route.params?.curParams?.key ?? AlarmFrequencyType.HIGH.key);

  return (
    <ScrollView style={CommonStyles.container}>
      {getAlertMessageFrequencyList().map((frequency, index) => (
        <View key={frequency.key}>
          {index > 0 && <Divider />}
          <RadioRow
            isSelected={frequency.key === selectedKey}
            onPress={() => {
              setSelectedKey(frequency.key);
              // Posts the whole item and not just its key, because the settings page stores it
              // unchanged and reads its title for the row.
              postBack(navigation, {type: PostType.MODIFY_MESSAGE_FREQUENCY, curParams: frequency});
            }}
          >
            {`${i18nt(frequency.title)}\n`}
            <SubText t12 color={ColorPalette.textContentColor}>
              {i18nt(frequency.desc)}
            </SubText>
          </RadioRow>
        </View>
      ))}
      <BottomInset />
    </ScrollView>
  );
}

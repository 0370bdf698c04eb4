/** Where the data of a business will be kept. */
import {PickerField} from '@/common/forms/PickerField';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {i18nComposed, i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {useAppSelector} from '@/store/hooks';

export function DataCentreField({navigation}: Pick<ScreenProps, 'navigation'>) {
  const userArea = useAppSelector(state => state.dataCenter.userArea);
  return (
    <PickerField
      title={i18nt('multi_data_center')}
      value={userArea?.name && i18nComposed(userArea.name)}
      onPress={() => navigateByMerge(navigation, 'ChooseAreaPage', {isCanGoBack: true, isFromRegister: true})}
    />
  );
}

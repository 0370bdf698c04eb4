import {PickerField} from '@/common/forms/PickerField';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {i18nComposed, i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {useAppSelector} from '@/store/hooks';

type DataCentreFieldProps = Pick<ScreenProps, 'navigation'> & {isRefused: boolean};

/** Shows the area of a business account. Opens the page on which the user selects it, and with it the data centre. */
export function DataCentreField({navigation, isRefused}: DataCentreFieldProps) {
  const userArea = useAppSelector(state => state.dataCenter.userArea);
  return (
    <PickerField
      title={i18nt('multi_data_center')}
      value={userArea?.name && i18nComposed(userArea.name)}
      isRefused={isRefused}
      onPress={() => navigateByMerge(navigation, 'ChooseAreaPage', {isCanGoBack: true, isFromRegister: true})}
    />
  );
}

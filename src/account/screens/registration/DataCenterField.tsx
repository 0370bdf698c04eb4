import {PickerField} from '@/common/forms/PickerField';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {i18nt, translateDynamicKey} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {useAppSelector} from '@/store/hooks';

type DataCentreFieldProps = Pick<ScreenProps, 'navigation'> & {isInvalid: boolean};

/** Shows the area of a business account. Opens the page on which the user selects it, and with it the data centre. */
export function DataCenterField({navigation, isInvalid}: DataCentreFieldProps) {
  const userArea = useAppSelector(state => state.dataCenter.userArea);
  return (
    <PickerField
      title={i18nt('multi_data_center')}
      value={userArea?.name && translateDynamicKey(userArea.name)}
      isInvalid={isInvalid}
      onPress={() => navigateByMerge(navigation, 'ChooseAreaPage', {isCanGoBack: true, isFromRegister: true})}
    />
  );
}

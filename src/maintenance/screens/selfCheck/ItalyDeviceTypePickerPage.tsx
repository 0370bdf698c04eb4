import {closePage} from '@/common/navigation/closePage';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {DeviceTypePicker} from '@/domain/devices/kinds/DeviceTypePicker';
import {i18nt} from '@/foundation/i18n/i18n';
import {loadSelectedDeviceTypes, saveSelectedDeviceTypes, selfCheckDeviceTypes} from './selfCheckDeviceTypes';

/**
 * A page on which the user selects the device types that can be found on `ItalyDeviceListPage` and
 * `ItalyDeviceSearchPage`.
 */
export const ItalyDeviceTypePickerPage = ({navigation, route}: ScreenProps) => (
  <DeviceTypePicker
    navigation={navigation}
    kinds={selfCheckDeviceTypes}
    load={loadSelectedDeviceTypes}
    hint={i18nt('italy_check_1')}
    endText={i18nt('plant13')}
    onEnd={chosen => void saveSelectedDeviceTypes(chosen).then(() => closePage(navigation, route))}
    requiresSelection
  />
);

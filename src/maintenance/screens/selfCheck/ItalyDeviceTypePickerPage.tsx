import {closePage} from '@/common/navigation/closePage';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {KindPicker} from '@/domain/devices/kinds/KindPicker';
import {i18nt} from '@/foundation/i18n/i18n';
import {loadWantedKinds, saveWantedKinds, selfCheckKinds} from './selfCheckKinds';

/**
 * A page on which the user selects the device types that can be found on `ItalyDeviceListPage` and
 * `ItalyDeviceSearchPage`.
 */
export const ItalyDeviceTypePickerPage = ({navigation, route}: ScreenProps) => (
  <KindPicker
    navigation={navigation}
    kinds={selfCheckKinds}
    load={loadWantedKinds}
    hint={i18nt('italy_check_1')}
    endText={i18nt('plant13')}
    onEnd={chosen => void saveWantedKinds(chosen).then(() => closePage(navigation, route))}
    needsOne
  />
);

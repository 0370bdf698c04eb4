import type {ScreenProps} from '@/common/navigation/rootStack';
import {DeviceSearch} from '@/domain/devices/search/DeviceSearch';
import {Storage} from '@/foundation';
import {i18nt} from '@/foundation/i18n/i18n';
import {selectDeviceForCheck} from './selectDeviceForCheck';
import {useSelectedDeviceTypes} from './selfCheckDeviceTypes';

const PAGE_SIZE = 50;

/** A page on which the user searches for a device by its serial number and selects it for the self-check. */
export function ItalyDeviceSearchPage({navigation}: ScreenProps) {
  const kinds = useSelectedDeviceTypes();
  return (
    <DeviceSearch
      historyKey={Storage.DEVICE_LIB_LIST_SEARCH_HISTORY}
      placeholder={i18nt('inputsnpage_3')}
      kinds={kinds?.map(({key}) => key)}
      pageSize={PAGE_SIZE}
      showsDeviceType
      onPress={device => selectDeviceForCheck(navigation, device)}
    />
  );
}

import {i18nt} from '@/foundation/i18n/i18n';
import emptyPicture from '@/resources/assets/ic_device_list_empty.png';
import {ColorPalette} from '@/theme/palette';
import {EmptyView} from '@/ui/lists/EmptyView';

/** The content of a device list without devices. */
export const EmptyDeviceList = ({text = i18nt('PlantDevicePage_313_1_1')}: {text?: string}) => (
  <EmptyView imgSource={emptyPicture} text={text} bgColor={ColorPalette.transparent} />
);

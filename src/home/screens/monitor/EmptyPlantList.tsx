import {i18nt} from '@/foundation/i18n/i18n';
import emptyPicture from '@/resources/assets/ic_plant_list_empty.png';
import {ColorPalette} from '@/theme/palette';
import {EmptyView} from '@/ui/lists/EmptyView';

/** Shown instead of the rows if a list contains no plants. */
export const EmptyPlantList = () => (
  <EmptyView imgSource={emptyPicture} text={i18nt('plantsearchpage_4')} bgColor={ColorPalette.transparent} />
);

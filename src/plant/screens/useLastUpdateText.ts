import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {withColon} from '@/foundation/i18n/separators';
import {useAppSelector} from '@/store/hooks';

/** Returns the text with the time of the latest data, such as "Last update:2024/05/01 06:00:00 UTC+09:00". */
export function useLastUpdateText(): string {
  const lastUpdateTime = useAppSelector(state => state.plantDetail.lastUpdateTime);
  return `${withColon(i18nt('PlantListCell_331_1_6'))}${lastUpdateTime || Constant.NO_DATA_SHOW}`;
}

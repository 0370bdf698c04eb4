/** Says how old the values of the open plant are. */
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {useAppSelector} from '@/store/hooks';

export function useLastUpdate(): string {
  const lastUpdateTime = useAppSelector(state => state.plantDetail.lastUpdateTime);
  return `${i18nt('PlantListCell_331_1_6')}:${lastUpdateTime || Constant.NO_DATA_SHOW}`;
}

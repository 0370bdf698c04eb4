/** Says how old the values of the open plant are. */
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {withColon} from '@/foundation/i18n/joints';
import {useAppSelector} from '@/store/hooks';

export function useLastUpdate(): string {
  const lastUpdateTime = useAppSelector(state => state.plantDetail.lastUpdateTime);
  return `${withColon(i18nt('PlantListCell_331_1_6'))}${lastUpdateTime || Constant.NO_DATA_SHOW}`;
}

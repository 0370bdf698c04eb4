/** Stands where something will be that the service has been asked for. After a failure a press asks once more. */
import {i18nt} from '@/foundation/i18n/i18n';
import {EmptyView} from './EmptyView';
import {ListFooterBox} from './ListFooterBox';

type OnItsWayProps = {hasFailed: boolean; reload: () => void};

export const OnItsWay = ({hasFailed, reload}: OnItsWayProps) =>
  hasFailed ? (
    <EmptyView text={i18nt('HRefreshListView_88_1_1')} onPress={reload} />
  ) : (
    <ListFooterBox isLoading />
  );

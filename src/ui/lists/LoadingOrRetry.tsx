import {i18nt} from '@/foundation/i18n/i18n';
import {EmptyView} from './EmptyView';
import {ListFooterBox} from './ListFooterBox';

type LoadingOrRetryProps = {hasFailed: boolean; reload: () => void};

/** Shown in place of data: a spinner while it loads, a retry button after a failure. */
export const LoadingOrRetry = ({hasFailed, reload}: LoadingOrRetryProps) =>
  hasFailed ? (
    <EmptyView text={i18nt('HRefreshListView_88_1_1')} onPress={reload} />
  ) : (
    <ListFooterBox isLoading />
  );

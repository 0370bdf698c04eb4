/** The one store, for code outside screens. Start-up publishes it before the first screen exists. */
import type {AppStore} from '@/store/rootReducer';

export let globalStore: AppStore | undefined;

export function publishStore(store: AppStore) {
  globalStore = store;
}

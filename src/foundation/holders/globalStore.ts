/**
 * The one store, for code below it and outside screens, which reads no more of it than this. Start-up publishes it
 * before the first screen exists.
 */
type ReadableStore = {
  getState(): {
    mine: {userInfo: {id?: number | string; email?: string}};
    permissionInfo: {accountType: {key?: string}};
    dataCenter: {key: string; userArea: {children?: readonly {key: string}[]} | null};
  };
};

export const globalStoreRef: {current?: ReadableStore} = {};

export function publishStore(store: ReadableStore) {
  globalStoreRef.current = store;
}

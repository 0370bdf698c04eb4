type ReadableStore = {
  getState(): {
    mine: {userInfo: {id?: number | string; email?: string}};
    permissionInfo: {accountType: {key?: string}};
    dataCenter: {key: string; userArea: {children?: readonly {key: string}[]} | null};
  };
};

/** The Redux store, for code outside screens and effect handlers. Set by `createAppStore`. */
export const globalStoreRef: {current?: ReadableStore} = {};

export function publishStore(store: ReadableStore) {
  globalStoreRef.current = store;
}

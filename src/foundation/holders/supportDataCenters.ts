/** Keys of the data centres that the service offers to this build; empty until it has been asked. */
export const supportDataCenterKeyListRef: {current: readonly string[]} = {current: []};

export function setSupportDataCenterKeyList(keys: readonly string[]) {
  supportDataCenterKeyListRef.current = keys;
}

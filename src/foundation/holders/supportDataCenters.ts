/** Keys of the data centres that this build can use, such as `CHINA`. Empty until start-up has determined them. */
export const supportDataCenterKeyListRef: {current: readonly string[]} = {current: []};

export function setSupportDataCenterKeyList(keys: readonly string[]) {
  supportDataCenterKeyListRef.current = keys;
}

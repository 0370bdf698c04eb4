/** Keys of the data centres that the service offers to this build; empty until it has been asked. */
export let supportDataCenterKeyList: readonly string[] = [];

export function setSupportDataCenterKeyList(keys: readonly string[]) {
  supportDataCenterKeyList = keys;
}

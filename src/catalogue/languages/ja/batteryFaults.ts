/** The headings for the descriptions of battery faults. The descriptions themselves exist only in English. */
export const batteryFaults = {
  fault_error_hx_1: '保護コード',
  fault_error_hx_2: '考えられる原因',
  fault_error_hx_3: '推奨される対処',
};

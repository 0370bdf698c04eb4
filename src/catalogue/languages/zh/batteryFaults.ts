/** The headings for the descriptions of battery faults. The descriptions themselves exist only in English. */
export const batteryFaults = {
  fault_error_hx_1: '保护代码',
  fault_error_hx_2: '可能原因',
  fault_error_hx_3: '处理建议',
};

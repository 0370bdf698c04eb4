/** Why a battery raised an alarm and what an electrician does about it, step by step. */
export const batteryFaults = {
  fault_error_hx_1: '保护代码',
  fault_error_hx_2: '可能原因',
  fault_error_hx_3: '处理建议',
};

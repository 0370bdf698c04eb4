/** Why a battery raised an alarm and what an electrician does about it, step by step. */
export const batteryFaults = {
  fault_error_hx_1: '보호 코드',
  fault_error_hx_2: '가능한 원인',
  fault_error_hx_3: '조치 방법',
};

/** The headings for the descriptions of battery faults. The descriptions themselves exist only in English. */
export const batteryFaults = {
  fault_error_hx_1: '보호 코드',
  fault_error_hx_2: '가능한 원인',
  fault_error_hx_3: '조치 방법',
};

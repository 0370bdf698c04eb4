/** The headings for the descriptions of battery faults. The descriptions themselves exist only in English. */
export const batteryFaults = {
  fault_error_hx_1: 'Kod błędu',
  fault_error_hx_2: 'Możliwe przyczyny',
  fault_error_hx_3: 'Zalecane działania',
};

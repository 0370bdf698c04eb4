/** Why a battery raised an alarm and what an electrician does about it, step by step. */
export const batteryFaults = {
  fault_error_hx_1: 'Kod błędu',
  fault_error_hx_2: 'Możliwe przyczyny',
  fault_error_hx_3: 'Zalecane działania',
};

/** Why a battery raised an alarm and what an electrician does about it, step by step. */
export const batteryFaults = {
  fault_error_hx_1: 'Kód chyby',
  fault_error_hx_2: 'Příčina chyby',
  fault_error_hx_3: 'Řešení',
};

/** Why a battery raised an alarm and what an electrician does about it, step by step. */
export const batteryFaults = {
  fault_error_hx_1: 'Código de error',
  fault_error_hx_2: 'Posibles causas',
  fault_error_hx_3: 'Qué hacer',
};

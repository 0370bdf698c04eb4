/** Why a battery raised an alarm and what an electrician does about it, step by step. */
export const batteryFaults = {
  fault_error_hx_1: 'Codi d’error',
  fault_error_hx_2: 'Causa de l’error',
  fault_error_hx_3: 'Solució',
};

/** Why a battery raised an alarm and what an electrician does about it, step by step. */
export const batteryFaults = {
  fault_error_hx_1: 'Codice di errore',
  fault_error_hx_2: 'Possibili cause',
  fault_error_hx_3: 'Che cosa fare',
};

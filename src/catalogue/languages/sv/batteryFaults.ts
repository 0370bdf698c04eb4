/** Why a battery raised an alarm and what an electrician does about it, step by step. */
export const batteryFaults = {
  fault_error_hx_1: 'Felkod',
  fault_error_hx_2: 'Möjliga orsaker',
  fault_error_hx_3: 'Förslag på åtgärder',
};

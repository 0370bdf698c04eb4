/** Why a battery raised an alarm and what an electrician does about it, step by step. */
export const batteryFaults = {
  fault_error_hx_1: 'Κωδικός βλάβης',
  fault_error_hx_2: 'Πιθανές αιτίες',
  fault_error_hx_3: 'Προτεινόμενες ενέργειες',
};

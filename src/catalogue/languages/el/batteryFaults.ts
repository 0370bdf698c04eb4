/** The headings for the descriptions of battery faults. The descriptions themselves exist only in English. */
export const batteryFaults = {
  fault_error_hx_1: 'Κωδικός βλάβης',
  fault_error_hx_2: 'Πιθανές αιτίες',
  fault_error_hx_3: 'Προτεινόμενες ενέργειες',
};

/** The headings for the descriptions of battery faults. The descriptions themselves exist only in English. */
export const batteryFaults = {
  fault_error_hx_1: 'Codi d’error',
  fault_error_hx_2: 'Causa de l’error',
  fault_error_hx_3: 'Solució',
};

/** The headings for the descriptions of battery faults. The descriptions themselves exist only in English. */
export const batteryFaults = {
  fault_error_hx_1: 'Codice di errore',
  fault_error_hx_2: 'Possibili cause',
  fault_error_hx_3: 'Che cosa fare',
};

/** The headings for the descriptions of battery faults. The descriptions themselves exist only in English. */
export const batteryFaults = {
  fault_error_hx_1: 'Kód chyby',
  fault_error_hx_2: 'Příčina chyby',
  fault_error_hx_3: 'Řešení',
};

/** The headings for the descriptions of battery faults. The descriptions themselves exist only in English. */
export const batteryFaults = {
  fault_error_hx_1: 'Código de erro',
  fault_error_hx_2: 'Causas possíveis',
  fault_error_hx_3: 'O que fazer',
};

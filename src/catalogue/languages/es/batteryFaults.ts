/** The headings for the descriptions of battery faults. The descriptions themselves exist only in English. */
export const batteryFaults = {
  fault_error_hx_1: 'Código de error',
  fault_error_hx_2: 'Posibles causas',
  fault_error_hx_3: 'Qué hacer',
};

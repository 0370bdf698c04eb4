/** The headings for the descriptions of battery faults. The descriptions themselves exist only in English. */
export const batteryFaults = {
  fault_error_hx_1: 'Fehlercode',
  fault_error_hx_2: 'Fehlerursache',
  fault_error_hx_3: 'Lösung',
};

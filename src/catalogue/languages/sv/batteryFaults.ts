/** The headings for the descriptions of battery faults. The descriptions themselves exist only in English. */
export const batteryFaults = {
  fault_error_hx_1: 'Felkod',
  fault_error_hx_2: 'Möjliga orsaker',
  fault_error_hx_3: 'Förslag på åtgärder',
};

/** The headings for the descriptions of battery faults. The descriptions themselves exist only in English. */
export const batteryFaults = {
  fault_error_hx_1: 'Storingscode',
  fault_error_hx_2: 'Mogelijke oorzaken',
  fault_error_hx_3: 'Aanbevolen oplossing',
};

/** The headings for the descriptions of battery faults. The descriptions themselves exist only in English. */
export const batteryFaults = {
  fault_error_hx_1: 'Koda napake',
  fault_error_hx_2: 'Možni vzroki',
  fault_error_hx_3: 'Priporočeni ukrepi',
};

/** The headings for the descriptions of battery faults. The descriptions themselves exist only in English. */
export const batteryFaults = {
  fault_error_hx_1: "Code d'erreur",
  fault_error_hx_2: 'Causes possibles',
  fault_error_hx_3: 'Actions recommandées',
};

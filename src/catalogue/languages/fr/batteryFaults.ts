/** Why a battery raised an alarm and what an electrician does about it, step by step. */
export const batteryFaults = {
  fault_error_hx_1: "Code d'erreur",
  fault_error_hx_2: 'Causes possibles',
  fault_error_hx_3: 'Actions recommandées',
};

/** Why a battery raised an alarm and what an electrician does about it, step by step. */
export const batteryFaults = {
  fault_error_hx_1: 'Koda napake',
  fault_error_hx_2: 'Možni vzroki',
  fault_error_hx_3: 'Priporočeni ukrepi',
};

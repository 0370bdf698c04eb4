/** Why a battery raised an alarm and what an electrician does about it, step by step. */
export const batteryFaults = {
  fault_error_hx_1: 'Hata kodu',
  fault_error_hx_2: 'Olası nedenler',
  fault_error_hx_3: 'Çözüm önerileri',
};

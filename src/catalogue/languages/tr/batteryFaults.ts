/** The headings for the descriptions of battery faults. The descriptions themselves exist only in English. */
export const batteryFaults = {
  fault_error_hx_1: 'Hata kodu',
  fault_error_hx_2: 'Olası nedenler',
  fault_error_hx_3: 'Çözüm önerileri',
};

/** The headings for the descriptions of battery faults. The descriptions themselves exist only in English. */
export const batteryFaults = {
  fault_error_hx_1: 'Mã lỗi',
  fault_error_hx_2: 'Nguyên nhân có thể',
  fault_error_hx_3: 'Cách xử lý đề xuất',
};

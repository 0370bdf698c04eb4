/** Why a battery raised an alarm and what an electrician does about it, step by step. */
export const batteryFaults = {
  fault_error_hx_1: 'Mã lỗi',
  fault_error_hx_2: 'Nguyên nhân có thể',
  fault_error_hx_3: 'Cách xử lý đề xuất',
};

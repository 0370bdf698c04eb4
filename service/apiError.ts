/** Thrown by endpoints to send an error response. Clients show their own message for each code. */
export class ApiError extends Error {
  constructor(
    readonly code: string,
    readonly status: 400 | 401 | 404 | 412 | 429 = 400,
  ) {
    super(code);
  }
}

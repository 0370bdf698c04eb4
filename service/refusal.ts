/** An answer that says no, by a code that clients translate. */
export class Refusal extends Error {
  constructor(
    readonly code: string,
    readonly status: 400 | 401 | 404 | 412 | 429 = 400,
  ) {
    super(code);
  }
}

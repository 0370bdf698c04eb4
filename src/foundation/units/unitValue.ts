/** A formatted number and its unit. They are separate, because many screens show them in different sizes. */
export class UnitValue {
  constructor(
    /** Null for a missing value. */
    readonly value: string | null,
    readonly unit: string,
    /** The number by which the original value was divided, such as 1000 for kW. */
    readonly scale?: number,
    readonly isValid: boolean = value !== null,
  ) {}

  getValue() {
    return this.value;
  }

  getUnit() {
    return this.unit;
  }

  getScale() {
    return this.scale;
  }

  /** Returns the number and its unit without a space, or null for a missing value. */
  toString(): string | null {
    return (this.isValid && `${this.value}${this.unit}`) || null;
  }
}

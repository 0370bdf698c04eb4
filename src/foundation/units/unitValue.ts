/** A number made ready to be shown: its text and its unit, which screens often draw in two sizes. */
export class UnitValue {
  constructor(
    /** Null when there is nothing to show. */
    readonly value: string | null,
    readonly unit: string,
    /** What the number was divided by; absent where a kind is never scaled. */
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

  /** The number directly followed by its unit; null when there is neither. */
  toString(): string | null {
    return (this.isValid && `${this.value}${this.unit}`) || null;
  }
}

/** What every drawing of an icon is given. */
export type DrawingProps = {
  size: number;
  color: string;
  strokeWidth?: number;
  fill?: string;
  fillOpacity?: number;
};

/**
 * Draws flags as small PNG pictures from a few shapes. They are PNG because phones do not show SVG in an
 * ordinary picture. A flag is 3 wide and 2 high; a shape says which colour it has at a point, if any.
 */
import {crc32, deflateSync} from 'node:zlib';

type Shape = (x: number, y: number) => string | undefined;
export type Flag = Shape;

/** Equal bands from top to bottom. */
export const rows =
  (...colours: string[]): Shape =>
  (_, y) =>
    colours[Math.floor((y / 2) * colours.length)];

/** Equal bands from left to right. */
export const columns =
  (...colours: string[]): Shape =>
  x =>
    colours[Math.floor((x / 3) * colours.length)];

export const disc =
  (colour: string, centreX = 1.5, centreY = 1, radius = 0.3): Shape =>
  (x, y) =>
    Math.hypot(x - centreX, y - centreY) < radius ? colour : undefined;

/** A cross from edge to edge, its upright at centreX. */
export const cross =
  (colour: string, centreX: number, width: number): Shape =>
  (x, y) =>
    Math.abs(x - centreX) < width / 2 || Math.abs(y - 1) < width / 2 ? colour : undefined;

/** A cross from corner to corner. */
export const saltire =
  (colour: string, width: number): Shape =>
  (x, y) =>
    Math.abs(Math.abs(x - 1.5) / 1.5 - Math.abs(y - 1)) < width ? colour : undefined;

/** A field in the upper left corner. */
export const corner =
  (colour: string, wide: number, high: number): Shape =>
  (x, y) =>
    x < wide && y < high ? colour : undefined;

/** A triangle on the left edge that reaches the middle. */
export const triangle =
  (colour: string): Shape =>
  (x, y) =>
    x < 1.5 * (1 - Math.abs(y - 1)) ? colour : undefined;

/** A star of five points. */
export const star =
  (colour: string, centreX: number, centreY: number, radius: number): Shape =>
  (x, y) => {
    const turn = (2 * Math.PI) / 5;
    const angle = Math.atan2(x - centreX, centreY - y);
    const fromPoint = Math.abs(angle - turn * Math.round(angle / turn));
    // The edge runs from a point of the star to the dent beside it.
    const edge = (radius * Math.sin(Math.PI / 10)) / Math.sin(Math.PI / 10 + fromPoint);
    return Math.hypot(x - centreX, y - centreY) < edge ? colour : undefined;
  };

/** Lays shapes over a background; the last one that covers a point shows. */
export const on =
  (background: Shape, ...shapes: Shape[]): Shape =>
  (x, y) =>
    shapes.reduce((below, shape) => shape(x, y) ?? below, background(x, y));

const width = 96;
const height = 64;

/** The picture of a flag, as the bytes of a PNG file. */
export function drawFlag(flag: Flag): Uint8Array<ArrayBuffer> {
  const pixels = Buffer.alloc((width * 3 + 1) * height);
  for (let row = 0; row < height; row++) {
    for (let column = 0; column < width; column++) {
      const colour = flag(((column + 0.5) / width) * 3, ((row + 0.5) / height) * 2) ?? 'fff';
      const long = colour.length === 3 ? colour.replace(/./g, '$&$&') : colour;
      pixels.write(long, row * (width * 3 + 1) + 1 + column * 3, 'hex');
    }
  }

  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  header.set([8, 2], 8); // eight bits each of red, green and blue
  return new Uint8Array(
    Buffer.concat([
      Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
      chunk('IHDR', header),
      chunk('IDAT', deflateSync(pixels)),
      chunk('IEND', Buffer.alloc(0)),
    ]),
  );
}

function chunk(type: string, data: Buffer): Buffer {
  const named = Buffer.concat([Buffer.from(type, 'latin1'), data]);
  const frame = Buffer.alloc(8);
  frame.writeUInt32BE(data.length, 0);
  frame.writeUInt32BE(crc32(named), 4);
  return Buffer.concat([frame.subarray(0, 4), named, frame.subarray(4)]);
}

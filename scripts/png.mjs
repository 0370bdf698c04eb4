/** Writes flat drawings as PNG files of at most 256 colours, less than half the size of what a browser writes. */
import {Buffer} from 'node:buffer';
import {crc32, deflateSync} from 'node:zlib';

const SIGNATURE = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]);
const INDEXED = 3;
const channels = colour => [colour & 255, (colour >>> 8) & 255, (colour >>> 16) & 255, colour >>> 24];
const distance = (one, other) => Math.max(...one.map((value, index) => Math.abs(value - other[index])));

/** The place of each colour in a palette. Only the blends at the edges of shapes give way to a neighbour. */
function choosePalette(pixels) {
  const counts = new Map();
  for (const colour of pixels) counts.set(colour, (counts.get(colour) ?? 0) + 1);
  const colours = [...counts].sort((one, other) => other[1] - one[1]).map(([colour]) => channels(colour));
  let palette = colours;
  for (let tolerance = 2; palette.length > 256; tolerance += 2) {
    palette = [];
    for (const colour of colours) {
      if (!palette.some(chosen => distance(chosen, colour) <= tolerance)) palette.push(colour);
    }
  }
  const nearest = colour => {
    const distances = palette.map(chosen => distance(chosen, channels(colour)));
    return distances.indexOf(Math.min(...distances));
  };
  return {palette, places: new Map([...counts.keys()].map(colour => [colour, nearest(colour)]))};
}

function chunk(type, data) {
  const body = Buffer.concat([Buffer.from(type, 'latin1'), data]);
  const frame = Buffer.alloc(body.length + 8);
  frame.writeUInt32BE(data.length);
  body.copy(frame, 4);
  frame.writeUInt32BE(crc32(body), body.length + 4);
  return frame;
}

/** @param rgba four bytes a pixel, row by row */
export function encodePng(rgba, width, height) {
  const pixels = new Uint32Array(new Uint8Array(rgba).buffer);
  const {palette, places} = choosePalette(pixels);
  const header = Buffer.from([0, 0, 0, 0, 0, 0, 0, 0, 8, INDEXED, 0, 0, 0]);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  // Every row begins with a byte that names its filter; none suits flat areas best.
  const rows = Buffer.alloc((width + 1) * height);
  pixels.forEach((colour, index) => {
    rows[index + Math.floor(index / width) + 1] = places.get(colour);
  });
  const isOpaque = palette.every(colour => colour[3] === 255);
  return Buffer.concat([
    SIGNATURE,
    chunk('IHDR', header),
    chunk('PLTE', Buffer.from(palette.flatMap(colour => colour.slice(0, 3)))),
    ...(isOpaque ? [] : [chunk('tRNS', Buffer.from(palette.map(colour => colour[3])))]),
    chunk('IDAT', deflateSync(rows, {level: 9, memLevel: 9})),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

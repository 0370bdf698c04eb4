import {Buffer} from 'node:buffer';
import {crc32, deflateSync} from 'node:zlib';

const SIGNATURE = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]);
const INDEXED = 3;
const getChannels = colour => [colour & 255, (colour >>> 8) & 255, (colour >>> 16) & 255, colour >>> 24];
const getDistance = (one, other) => Math.max(...one.map((value, index) => Math.abs(value - other[index])));

/**
 * Returns a palette of at most 256 colours, and the index of the nearest one for each colour of the image. If the image
 * has more colours, the palette lacks the rarest ones, which only occur at the edges of shapes.
 */
function choosePalette(pixels) {
  const counts = new Map();
  for (const colour of pixels) counts.set(colour, (counts.get(colour) ?? 0) + 1);
  const colours = [...counts].sort((one, other) => other[1] - one[1]).map(([colour]) => getChannels(colour));
  let palette = colours;
  for (let tolerance = 2; palette.length > 256; tolerance += 2) {
    palette = [];
    for (const colour of colours) {
      if (!palette.some(chosen => getDistance(chosen, colour) <= tolerance)) palette.push(colour);
    }
  }
  const nearest = colour => {
    const distances = palette.map(chosen => getDistance(chosen, getChannels(colour)));
    return distances.indexOf(Math.min(...distances));
  };
  return {palette, indexes: new Map([...counts.keys()].map(colour => [colour, nearest(colour)]))};
}

function createChunk(type, data) {
  const body = Buffer.concat([Buffer.from(type, 'latin1'), data]);
  const frame = Buffer.alloc(body.length + 8);
  frame.writeUInt32BE(data.length);
  body.copy(frame, 4);
  frame.writeUInt32BE(crc32(body), body.length + 4);
  return frame;
}

/**
 * Encodes an image as PNG with at most 256 colours. For flat drawings, the file is less than half as large as one that
 * a browser creates. `rgba` contains four bytes for each pixel, row by row.
 */
export function encodePng(rgba, width, height) {
  const pixels = new Uint32Array(new Uint8Array(rgba).buffer);
  const {palette, indexes} = choosePalette(pixels);
  const header = Buffer.from([0, 0, 0, 0, 0, 0, 0, 0, 8, INDEXED, 0, 0, 0]);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  // In a PNG file, each row of pixels begins with a byte that selects a filter. It stays 0, which means no filter,
  // because flat areas are smallest without one.
  const rows = Buffer.alloc((width + 1) * height);
  pixels.forEach((colour, index) => {
    rows[index + Math.floor(index / width) + 1] = indexes.get(colour);
  });
  const isOpaque = palette.every(colour => colour[3] === 255);
  return Buffer.concat([
    SIGNATURE,
    createChunk('IHDR', header),
    createChunk('PLTE', Buffer.from(palette.flatMap(colour => colour.slice(0, 3)))),
    ...(isOpaque ? [] : [createChunk('tRNS', Buffer.from(palette.map(colour => colour[3])))]),
    createChunk('IDAT', deflateSync(rows, {level: 9, memLevel: 9})),
    createChunk('IEND', Buffer.alloc(0)),
  ]);
}

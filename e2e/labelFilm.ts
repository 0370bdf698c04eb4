/** A film that the browser takes for what its camera sees: the label of a device, with the code on it. */
import {readFile, writeFile} from 'node:fs/promises';
import {prepareZXingModule, writeBarcode} from 'zxing-wasm/writer';

const WIDTH = 640;
const HEIGHT = 480;
const CODE = 280;

const WHITE = 235;
const BLACK = 16;

export async function filmLabel(text: string, file: string) {
  const wasm = await readFile(require.resolve('zxing-wasm/writer/zxing_writer.wasm'));
  const wasmBinary = new Uint8Array(wasm).buffer;
  await prepareZXingModule({overrides: {wasmBinary}, fireImmediately: true});
  const {symbol} = await writeBarcode(text, {format: 'QRCode'});

  // Whole pixels per module keep the edges sharp. A symbol 29 modules wide gets floor(280 / 29) =
  // 9 pixels each, 261 in all, and its left edge at 189.5 is rounded down to 189. A symbol wider
  // than CODE would get 0 pixels and vanish.
  const dot = Math.floor(CODE / symbol.width);
  const left = (WIDTH - dot * symbol.width) / 2;
  const top = (HEIGHT - dot * symbol.height) / 2;
  const brightness = Buffer.alloc(WIDTH * HEIGHT, WHITE);
  symbol.data.forEach((light, index) => {
    if (light) return;
    const x = Math.floor(left) + dot * (index % symbol.width);
    const y = Math.floor(top) + dot * Math.floor(index / symbol.width);
    for (let row = y; row < y + dot; row++) brightness.fill(BLACK, row * WIDTH + x, row * WIDTH + x + dot);
  });

  // 4:2:0 video stores two colour planes of a quarter size each after the brightness, so half as
  // many bytes again: 153600 for 640 x 480. The value 128 means no colour.
  const colourless = Buffer.alloc((WIDTH * HEIGHT) / 2, 128);
  const picture = Buffer.concat([Buffer.from('FRAME\n'), brightness, colourless]);
  const head = Buffer.from(`YUV4MPEG2 W${WIDTH} H${HEIGHT} F10:1 Ip A1:1 C420jpeg\n`);
  await writeFile(file, Buffer.concat([head, picture, picture]));
}

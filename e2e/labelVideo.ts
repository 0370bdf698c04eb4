import {readFile, writeFile} from 'node:fs/promises';
import {prepareZXingModule, writeBarcode} from 'zxing-wasm/writer';

// Sizes in pixels.
const WIDTH = 640;
const HEIGHT = 480;
const QR_CODE_SIZE = 280;

// The brightness of white and black in a video, where the range is 16 to 235.
const WHITE = 235;
const BLACK = 16;

/** Writes a video that shows a QR code with this text. Chromium can use the video as its camera. */
export async function writeLabelVideo(text: string, file: string) {
  const wasm = await readFile(require.resolve('zxing-wasm/writer/zxing_writer.wasm'));
  const wasmBinary = new Uint8Array(wasm).buffer;
  await prepareZXingModule({overrides: {wasmBinary}, fireImmediately: true});
  const {symbol} = await writeBarcode(text, {format: 'QRCode'});

  const moduleSize = Math.floor(QR_CODE_SIZE / symbol.width);
  const left = (WIDTH - moduleSize * symbol.width) / 2;
  const top = (HEIGHT - moduleSize * symbol.height) / 2;
  const brightness = Buffer.alloc(WIDTH * HEIGHT, WHITE);
  symbol.data.forEach((isWhite, index) => {
    if (isWhite) return;
    const x = Math.floor(left) + moduleSize * (index % symbol.width);
    const y = Math.floor(top) + moduleSize * Math.floor(index / symbol.width);
    for (let row = y; row < y + moduleSize; row++)
      brightness.fill(BLACK, row * WIDTH + x, row * WIDTH + x + moduleSize);
  });

  const greyColours = Buffer.alloc((WIDTH * HEIGHT) / 2, 128);
  const frame = Buffer.concat([Buffer.from('FRAME\n'), brightness, greyColours]);
  const header = Buffer.from(`YUV4MPEG2 W${WIDTH} H${HEIGHT} F10:1 Ip A1:1 C420jpeg\n`);
  await writeFile(file, Buffer.concat([header, frame, frame]));
}

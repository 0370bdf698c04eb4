/**
 * Turns the drawings of art/ into the application's pictures: `node scripts/draw.mjs [name ...]`.
 * The size of a drawing is its size in points; phones choose among the one-, two- and threefold pictures.
 */
import {Buffer} from 'node:buffer';
import {readFileSync, readdirSync, writeFileSync} from 'node:fs';
import {chromium} from '@playwright/test';
import {encodePng} from './png.mjs';
import {findBrowser, root} from './tools.mjs';

const drawings = `${root}/art`;
const pictures = `${root}/src/resources/assets`;
/** The build tools make the other sizes of these themselves. */
const oneSize = ['icon', 'adaptive-icon', 'splash-icon', 'favicon'];
const [shapes] = readFileSync(`${drawings}/shapes.svg`, 'utf8').match(/<defs>.*<\/defs>/s);

function readDrawing(name) {
  const drawing = readFileSync(`${drawings}/${name}.svg`, 'utf8');
  return drawing.replaceAll('shapes.svg#', '#').replace(/<svg[^>]*>/, start => start + shapes);
}

/** Runs in the browser. */
async function paint({drawing, scale}) {
  const image = new Image();
  image.src = `data:image/svg+xml,${encodeURIComponent(drawing)}`;
  await image.decode();
  const width = image.width * scale;
  const height = image.height * scale;
  const context = new OffscreenCanvas(width, height).getContext('2d');
  context.drawImage(image, 0, 0, width, height);
  const reader = new FileReader();
  reader.readAsDataURL(new Blob([context.getImageData(0, 0, width, height).data]));
  await new Promise(resolve => reader.addEventListener('load', resolve));
  return {width, height, base64: reader.result.split(',')[1]};
}

const wanted = process.argv.slice(2);
const names = readdirSync(drawings)
  .map(file => file.replace(/\.svg$/, ''))
  .filter(name => name !== 'shapes' && (wanted.length === 0 || wanted.includes(name)));

const browser = await chromium.launch({executablePath: (await findBrowser()) || undefined});
const page = await browser.newPage();
for (const name of names) {
  for (const scale of oneSize.includes(name) ? [1] : [1, 2, 3]) {
    const {width, height, base64} = await page.evaluate(paint, {drawing: readDrawing(name), scale});
    const file = `${pictures}/${name}${scale === 1 ? '' : `@${scale}x`}.png`;
    writeFileSync(file, encodePng(Buffer.from(base64, 'base64'), width, height));
  }
}
await browser.close();

// The page shows this one before the application is there to choose among pictures.
writeFileSync(`${root}/public/launch.svg`, readDrawing('ic_launch_bg_android'));

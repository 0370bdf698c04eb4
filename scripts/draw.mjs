/**
 * Renders the SVG files of `art/` as PNG files for the application: `node scripts/draw.mjs [name ...]`. A pixel in
 * an SVG file is a point on the screen. Most images get a file for each of three pixel densities.
 */
import {Buffer} from 'node:buffer';
import {readFileSync, readdirSync, writeFileSync} from 'node:fs';
import {chromium} from '@playwright/test';
import {encodePng} from './png.mjs';
import {findBrowser, root} from './tools.mjs';

const drawingFolder = `${root}/art`;
const imageFolder = `${root}/src/resources/assets`;
/** Images with only one file, because Expo creates the other sizes. */
const singleSizeImages = ['icon', 'adaptive-icon', 'splash-icon', 'favicon'];
const [shapes] = readFileSync(`${drawingFolder}/shapes.svg`, 'utf8').match(/<defs>.*<\/defs>/s);

function readDrawing(name) {
  const drawing = readFileSync(`${drawingFolder}/${name}.svg`, 'utf8');
  return drawing.replaceAll('shapes.svg#', '#').replace(/<svg[^>]*>/, start => start + shapes);
}

/** Runs in the browser. Returns the size and the pixels of a rendered drawing. */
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

const requestedNames = process.argv.slice(2);
const names = readdirSync(drawingFolder)
  .map(file => file.replace(/\.svg$/, ''))
  .filter(name => name !== 'shapes' && (requestedNames.length === 0 || requestedNames.includes(name)));

const browser = await chromium.launch({executablePath: (await findBrowser()) || undefined});
const page = await browser.newPage();
for (const name of names) {
  for (const scale of singleSizeImages.includes(name) ? [1] : [1, 2, 3]) {
    const {width, height, base64} = await page.evaluate(paint, {drawing: readDrawing(name), scale});
    const file = `${imageFolder}/${name}${scale === 1 ? '' : `@${scale}x`}.png`;
    writeFileSync(file, encodePng(Buffer.from(base64, 'base64'), width, height));
  }
}
await browser.close();

// The web page shows this image as SVG while the application is loading.
writeFileSync(`${root}/public/launch.svg`, readDrawing('ic_launch_bg_android'));

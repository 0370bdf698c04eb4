/**
 * Shows the browser the sharpest file of each picture. Phones choose among its one-, two- and threefold files;
 * the web build would name only the first, which looks soft on most screens.
 */
const {existsSync} = require('node:fs');
const {join} = require('node:path');
const {unstable_transformerPath} = require('expo/metro-config');
const worker = require(unstable_transformerPath);

async function transform(config, projectRoot, filename, source, options) {
  const result = await worker.transform(config, projectRoot, filename, source, options);
  const sharpest = join(projectRoot, filename.replace(/\.png$/, '@3x.png'));
  if (options.platform !== 'web' || !filename.endsWith('.png') || !existsSync(sharpest)) return result;
  for (const {data} of result.output) data.code = data.code.replace('.png"', '@3x.png"');
  return result;
}

module.exports = {transform};

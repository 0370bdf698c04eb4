const {existsSync} = require('node:fs');
const {join} = require('node:path');
const {unstable_transformerPath} = require('expo/metro-config');
const worker = require(unstable_transformerPath);

/**
 * Makes the web build use the largest file of each image, such as `logo@3x.png`. Phones select a file for their pixel
 * density, but the web build would always use the smallest one, which is blurred on most screens.
 */
async function transform(config, projectRoot, filename, source, options) {
  const result = await worker.transform(config, projectRoot, filename, source, options);
  const largestFile = join(projectRoot, filename.replace(/\.png$/, '@3x.png'));
  if (options.platform !== 'web' || !filename.endsWith('.png') || !existsSync(largestFile)) return result;
  for (const {data} of result.output) data.code = data.code.replace('.png"', '@3x.png"');
  return result;
}

module.exports = {transform};

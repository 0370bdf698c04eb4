/** @jest-environment node */
import {readFileSync} from 'node:fs';
import {getDefaultConfig} from 'expo/metro-config';
import {transform} from './largeWebImages';

test.each([
  ['the largest file of an image', 'logo', 'logo@3x.png'],
  ['the original file of an image without other sizes', 'favicon', 'favicon.png'],
])('the web build uses %s', async (_, name, expected) => {
  const project = process.cwd();
  const file = `src/resources/assets/${name}.png`;
  const config = {...(getDefaultConfig(project).transformer as object), publicPath: '/assets'};
  const options = {type: 'asset', platform: 'web', customTransformOptions: {}};
  const {output} = await transform(config, project, file, readFileSync(`${project}/${file}`), options);
  // The slash and the closing quote enclose the whole file name, so code that still has
  // `/logo.png"` fails the first case.
  expect(output[0].data.code).toContain(`/${expected}"`);
});

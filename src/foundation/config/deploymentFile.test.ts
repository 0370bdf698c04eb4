/*
 * Checks how `readDeployment` turns the text of `deployment.json` into settings, for development
 * and for a release. The tests look at `problem` for the error and, where the values matter, at
 * `deployment`. Some use short texts of their own, while the release tests start from
 * `deployment.example.json`, which therefore has to stay complete. They change only a copy in
 * memory.
 */
import {readFileSync} from 'node:fs';
import {join} from 'node:path';
import {createDemoDeployment, readDeployment} from './deploymentFile';

test('readDeployment uses an address of the demonstration service for each one that deployment.json lacks', () => {
  const {deployment, problem} = readDeployment(
    '{"environments": {"Product": {"CHINA": {"hostPort": "https://api.example.com"}}}}',
    {internationalPort: '5011'},
  );

  expect(problem).toBeUndefined();
  expect(deployment.environments.Product.CHINA.hostPort).toBe('https://api.example.com');
  // The text has no `OVERSEA` group, so this default remains, built from the standard host and the
  // given port 5011.
  expect(deployment.environments.Product.OVERSEA.hostPort).toBe('http://127.0.0.1:5011');
});

// Each row holds the end of the test's title, the text of the file and a part of the expected
// message.
test.each([
  [
    'a setting is a number',
    '{"maps": {"amap": {"mapKey": 7}}}',
    'maps.amap.mapKey must be a text, not a number',
  ],
  ['a setting is null', '{"push": {"appKey": null}}', 'push.appKey must be a text, not a null'],
  ['a group of settings is a text', '{"slider": "key"}', 'slider must be a group of settings, not a text'],
  ['the name of a setting is misspelt', '{"push": {"apKey": "1"}}', 'no setting push.apKey'],
  ['it contains a list', '[]', 'The file must be a group of settings'],
  ['an address is misspelt', '{"outside": {"amap": "htps://a.b"}}', 'outside.amap must be an address'],
  ['it is not valid JSON', '{"push": ', 'JSON'],
])('readDeployment ignores the whole file and reports an error if %s', (_, text, message) => {
  // The unusual host shows that the fallback settings are built from the caller's address.
  const {deployment, problem} = readDeployment(text, {host: '10.0.0.2'});

  expect(problem).toContain(message);
  expect(deployment).toEqual(createDemoDeployment({host: '10.0.0.2'}));
  // A literal value, because the line above compares two results of the same function. The port
  // 4010 is the default for China.
  expect(deployment.outside.ipPort).toBe('http://10.0.0.2:4010/ip');
});

test('deployment.example.json overrides every address and key of the demonstration service', () => {
  const example = readFileSync(join(__dirname, '../../../deployment.example.json'), 'utf8');
  const {deployment, problem} = readDeployment(example, undefined, true);

  expect(problem).toBeUndefined();
  // Only `Product` has to be complete for a release. The other environments may keep demonstration
  // addresses, so they are left out of the search.
  const {environments, ...rest} = deployment;
  expect(JSON.stringify([environments.Product, rest])).not.toMatch(/127\.0\.0\.1|demonstration/);
});

test('readDeployment reports a missing address in deployment.json for a release, but not for development', () => {
  const example = JSON.parse(readFileSync(join(__dirname, '../../../deployment.example.json'), 'utf8'));
  delete example.environments.Product.OVERSEA.hostPort;
  const text = JSON.stringify(example);

  expect(readDeployment(text).problem).toBeUndefined();
  expect(readDeployment(text, undefined, true).problem).toContain('environments.Product.OVERSEA.hostPort');
  // Without a file there is nothing to check, so even a release gets the demonstration settings
  // and no problem.
  expect(readDeployment(undefined, undefined, true).problem).toBeUndefined();
});

test('readDeployment reports an unencrypted address in deployment.json for a release, but not for development', () => {
  const example = readFileSync(join(__dirname, '../../../deployment.example.json'), 'utf8');
  // Replaces only the first occurrence, which has to be the `hostPort` of `OVERSEA` for the
  // message expected below.
  const text = example.replace('https://api.example.com', 'http://api.example.com');

  expect(readDeployment(text).problem).toBeUndefined();
  expect(readDeployment(text, undefined, true).problem).toContain(
    'environments.Product.OVERSEA.hostPort must be an address that begins with https://',
  );
});

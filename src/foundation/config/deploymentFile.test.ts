import {readFileSync} from 'node:fs';
import {join} from 'node:path';
import {demonstrationDeployment, readDeployment} from './deploymentFile';

test('what the file leaves out keeps the value of the demonstration service', () => {
  const {deployment, problem} = readDeployment(
    '{"environments": {"Product": {"CHINA": {"hostPort": "https://api.example.com"}}}}',
    {internationalPort: '5011'},
  );

  expect(problem).toBeUndefined();
  expect(deployment.environments.Product.CHINA.hostPort).toBe('https://api.example.com');
  expect(deployment.environments.Product.OVERSEA.hostPort).toBe('http://127.0.0.1:5011');
});

test.each([
  ['a number', '{"maps": {"amap": {"mapKey": 7}}}', 'maps.amap.mapKey must be a text, not a number'],
  ['nothing', '{"push": {"appKey": null}}', 'push.appKey must be a text, not a null'],
  ['a text for a group', '{"slider": "key"}', 'slider must be a group of settings, not a text'],
  ['a misspelt name', '{"push": {"apKey": "1"}}', 'no setting push.apKey'],
  ['a list', '[]', 'The file must be a group of settings'],
  ['a misspelt address', '{"outside": {"amap": "htps://a.b"}}', 'outside.amap must be an address'],
  ['broken JSON', '{"push": ', 'JSON'],
])('%s is named and the whole file left aside', (_, text, message) => {
  const {deployment, problem} = readDeployment(text, {host: '10.0.0.2'});

  expect(problem).toContain(message);
  expect(deployment).toEqual(demonstrationDeployment({host: '10.0.0.2'}));
  expect(deployment.outside.ipPort).toBe('http://10.0.0.2:4010/ip');
});

test('the example that operators start from leads nowhere to the demonstration service', () => {
  const example = readFileSync(join(__dirname, '../../../deployment.example.json'), 'utf8');
  const {deployment, problem} = readDeployment(example, undefined, true);

  expect(problem).toBeUndefined();
  const {environments, ...rest} = deployment;
  expect(JSON.stringify([environments.Product, rest])).not.toMatch(/127\.0\.0\.1|demonstration/);
});

test('a release is not half an installation', () => {
  const example = JSON.parse(readFileSync(join(__dirname, '../../../deployment.example.json'), 'utf8'));
  delete example.environments.Product.OVERSEA.hostPort;
  const text = JSON.stringify(example);

  expect(readDeployment(text).problem).toBeUndefined();
  expect(readDeployment(text, undefined, true).problem).toContain('environments.Product.OVERSEA.hostPort');
  expect(readDeployment(undefined, undefined, true).problem).toBeUndefined();
});

test('a release sends nothing where everybody on the way can read it', () => {
  const example = readFileSync(join(__dirname, '../../../deployment.example.json'), 'utf8');
  const text = example.replace('https://api.example.com', 'http://api.example.com');

  expect(readDeployment(text).problem).toBeUndefined();
  expect(readDeployment(text, undefined, true).problem).toContain(
    'environments.Product.OVERSEA.hostPort must be an address that begins with https://',
  );
});

const {defineConfig} = require('eslint/config');
const expoConfig = require('eslint-config-expo/flat');

/** Features must not import each other. They open each other's pages by route name. */
const features = [
  'src/account',
  'src/alert',
  'src/device',
  'src/home',
  'src/maintenance',
  'src/organisation',
  'src/plant',
  'src/plantForm',
  'src/profile',
];

/** From the lowest to the highest layer. A layer may only import the layers before it. */
const layers = [
  ['src/theme', 'src/catalogue'],
  ['src/foundation'],
  ['src/ui'],
  ['src/charts'],
  ['src/store'],
  ['src/common'],
  ['src/rights'],
  ['src/domain'],
  features,
  ['src/app'],
];

const forbidImport = (target, from) => ({
  target,
  from,
  message: 'A layer may only import lower layers: see ARCHITECTURE.md.',
});

const layerRules = [
  ...layers
    .slice(0, layers.indexOf(features))
    .map((folders, index) => forbidImport(folders, layers.slice(index + 1).flat())),
  ...features.map(feature =>
    forbidImport(feature, [...features.filter(other => other !== feature), 'src/app']),
  ),
];

module.exports = defineConfig([
  {ignores: ['dist*/**', '.expo/**', '.cache/**', 'android/**', 'ios/**', 'coverage/**']},
  expoConfig,
  {
    settings: {'import/resolver': {typescript: {project: './tsconfig.json'}}},
    rules: {
      'import/no-cycle': ['error', {ignoreExternal: true}],
      // Other modules would only get the first value; see metro.config.js.
      'import/no-mutable-exports': 'error',
      'no-console': ['error', {allow: ['debug', 'warn', 'error']}],
      'no-restricted-syntax': [
        'error',
        {
          selector: 'Property[key.name=/^(fontSize|lineHeight)$/] CallExpression[callee.name="scaleSize"]',
          message: 'Use setFontSize: it considers the font size that is set in the system.',
        },
      ],
      'no-restricted-imports': [
        'error',
        {
          patterns: [{regex: '^(\\.\\./){2}(?!.*service/)', message: 'Use "@/" instead of "../../".'}],
        },
      ],
    },
  },
  {
    files: ['src/**'],
    ignores: ['**/*.test.{ts,tsx}'],
    rules: {
      'import/no-restricted-paths': ['error', {zones: layerRules}],
    },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    ignores: ['src/ui/**'],
    rules: {
      '@typescript-eslint/no-restricted-imports': [
        'error',
        {
          paths: [
            {
              name: 'react-native',
              importNames: [
                'Button',
                'Pressable',
                'TouchableHighlight',
                'TouchableNativeFeedback',
                'TouchableOpacity',
                'TouchableWithoutFeedback',
              ],
              message:
                'Use SubTouchableOpacity, which ignores double taps, or unthrottledTouchables for controls that users press in quick succession.',
            },
          ],
        },
      ],
    },
  },
  {
    files: ['src/**'],
    // The React Compiler skips components with syntax that it does not support yet, so they render too often.
    rules: {'react-hooks/todo': 'error'},
  },
  {
    files: ['**/*.{ts,tsx}'],
    // Empty interfaces that other files extend by declaration merging.
    rules: {'@typescript-eslint/no-empty-object-type': ['error', {allowInterfaces: 'always'}]},
  },
  {
    files: ['service/**', 'scripts/**', 'e2e/**'],
    languageOptions: {globals: {Buffer: 'readonly'}},
    rules: {'no-console': 'off'},
  },
]);

const {defineConfig} = require('eslint/config');
const expoConfig = require('eslint-config-expo/flat');

/** They open each other's pages by name, and import nothing of one another. */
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

/** Lower layers first. A layer may import those before it, never those behind it. */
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

const mayNotImport = (target, from) => ({
  target,
  from,
  message: 'Imports point one way: see ARCHITECTURE.md.',
});

const importsPointOneWay = [
  ...layers
    .slice(0, layers.indexOf(features))
    .map((folders, index) => mayNotImport(folders, layers.slice(index + 1).flat())),
  ...features.map(feature =>
    mayNotImport(feature, [...features.filter(other => other !== feature), 'src/app']),
  ),
];

module.exports = defineConfig([
  {ignores: ['dist*/**', '.expo/**', '.cache/**', 'android/**', 'ios/**', 'coverage/**']},
  expoConfig,
  {
    settings: {'import/resolver': {typescript: {project: './tsconfig.json'}}},
    rules: {
      'import/no-cycle': ['error', {ignoreExternal: true}],
      // Bundles keep the first value; see metro.config.js.
      'import/no-mutable-exports': 'error',
      'no-console': ['error', {allow: ['debug', 'warn', 'error']}],
      'no-restricted-syntax': [
        'error',
        {
          selector: 'Property[key.name=/^(fontSize|lineHeight)$/] CallExpression[callee.name="scaleSize"]',
          message: 'Take setFontSize: the system stretches letters and line heights.',
        },
      ],
      'no-restricted-imports': [
        'error',
        {
          patterns: [
            {regex: '^(\\.\\./){2}(?!.*service/)', message: 'Import by "@/" what lies further away.'},
          ],
        },
      ],
    },
  },
  {
    files: ['src/**'],
    ignores: ['**/*.test.{ts,tsx}'],
    rules: {
      'import/no-restricted-paths': ['error', {zones: importsPointOneWay}],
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
                'Take SubTouchableOpacity: a second tap hits nothing there. What people press quickly takes quickTouch.',
            },
          ],
        },
      ],
    },
  },
  {
    files: ['src/**'],
    // The React Compiler skips what it cannot read yet, and such a component draws everything in it anew each time.
    rules: {'react-hooks/todo': 'error'},
  },
  {
    files: ['**/*.{ts,tsx}'],
    // Those that other files fill in.
    rules: {'@typescript-eslint/no-empty-object-type': ['error', {allowInterfaces: 'always'}]},
  },
  {
    files: ['service/**', 'scripts/**', 'e2e/**'],
    languageOptions: {globals: {Buffer: 'readonly'}},
    rules: {'no-console': 'off'},
  },
]);

const {defineConfig} = require('eslint/config');
const expoConfig = require('eslint-config-expo/flat');

/** Lower layers first. A layer may import those before it, never those behind it. */
const layers = [
  ['src/theme', 'src/catalogue'],
  ['src/foundation'],
  ['src/ui'],
  ['src/charts'],
  ['src/store'],
  ['src/common'],
  [
    'src/account',
    'src/alert',
    'src/device',
    'src/home',
    'src/maintenance',
    'src/organisation',
    'src/plant',
    'src/plantForm',
    'src/profile',
  ],
  ['src/app'],
];

const importsPointOneWay = layers.slice(0, -1).map((folders, index) => ({
  files: folders.map(folder => `${folder}/**/*.{ts,tsx}`),
  ignores: ['**/*.test.{ts,tsx}'],
  rules: {
    '@typescript-eslint/no-restricted-imports': [
      'error',
      {
        patterns: [
          {
            group: layers
              .slice(index + 1)
              .flat()
              .map(folder => folder.replace('src', '@')),
            message: 'Imports point one way: see ARCHITECTURE.md.',
          },
        ],
      },
    ],
  },
}));

module.exports = defineConfig([
  {ignores: ['dist*/**', '.expo/**', '.cache/**', 'android/**', 'ios/**', 'coverage/**']},
  expoConfig,
  {
    settings: {'import/resolver': {typescript: {project: './tsconfig.json'}}},
    rules: {
      'import/no-cycle': ['error', {ignoreExternal: true}],
      'no-console': ['error', {allow: ['debug', 'warn', 'error']}],
      'no-restricted-syntax': [
        'error',
        {
          selector: 'Property[key.name="lineHeight"] CallExpression[callee.name="scaleSize"]',
          message: 'Take setFontSize: the system stretches line heights like letters.',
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
  ...importsPointOneWay,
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

/*
 * Builds the lint rules for the whole project as a flat list, where a later entry overrides an
 * earlier one for the files that both match. The shared presets therefore come first and the
 * project's own settings after them. The TypeScript preset stands before the Vue one, so that
 * `.vue` files end up with the Vue parser, which hands their scripts on to the TypeScript parser.
 * The last entries narrow down to `src`, where a rule from the `scripts` folder checks imports and
 * screens must scope their styles.
 */
import stylistic from '@stylistic/eslint-plugin'
import vue from 'eslint-plugin-vue'
import ts from 'typescript-eslint'
import importDirection from './scripts/import-direction.mjs'

/**
 * An entry that holds nothing but `ignores` shuts those folders out of the whole run. With any
 * other key beside it, it would only limit that one entry.
 */
export default ts.config(
  { ignores: ['dist', '.sandbox', 'test-results', 'playwright-report', 'node_modules'] },
  ...ts.configs.recommended,
  ...vue.configs['flat/recommended'],
  stylistic.configs.customize({ indent: 2, quotes: 'single', semi: false, braceStyle: '1tbs', arrowParens: false }),
  {
    files: ['**/*.vue'],
    languageOptions: { parserOptions: { parser: ts.parser } },
  },
  {
    rules: {
      'no-undef': 'off', // the type check knows better
      '@typescript-eslint/no-empty-object-type': 'off',
      '@typescript-eslint/no-unused-expressions': 'off',
      '@stylistic/arrow-parens': ['error', 'as-needed'],
      '@stylistic/max-len': ['error', {
        code: 120,
        ignoreUrls: true,
        ignoreRegExpLiterals: true,
        ignoreStrings: true,
        ignoreTemplateLiterals: true,
      }],
      '@stylistic/multiline-ternary': 'off',
      '@stylistic/operator-linebreak': ['error', 'before', { overrides: { '=': 'after' } }],
      '@stylistic/quote-props': ['error', 'consistent-as-needed'],
      '@stylistic/max-statements-per-line': 'off',
      '@stylistic/indent-binary-ops': 'off',
      '@stylistic/no-mixed-operators': 'off',
      'vue/multi-word-component-names': 'off',
      'vue/max-attributes-per-line': 'off',
      'vue/singleline-html-element-content-newline': 'off',
      'vue/require-default-prop': 'off',
      'vue/attributes-order': 'off',
      'vue/html-indent': ['error', 2],
      'vue/html-closing-bracket-newline': ['error', { singleline: 'never', multiline: 'always' }],
      'vue/first-attribute-linebreak': 'off',
      'vue/no-v-html': 'error',
      'vue/no-mutating-props': ['error', { shallowOnly: true }],
    },
  },
  {
    files: ['src/**/*.{ts,vue}'],
    plugins: { house: { rules: { 'import-direction': importDirection } } },
    rules: { 'house/import-direction': 'error' },
  },
  {
    // A screen's styles stay once it has been opened: unscoped, they would change the looks of the next.
    files: ['src/{pages,features}/**/*.vue'],
    rules: { 'vue/enforce-style-attribute': ['error', { allow: ['scoped'] }] },
  },
)

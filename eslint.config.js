import prettier from 'eslint-config-prettier'
import vue from 'eslint-plugin-vue'
import { readdirSync } from 'node:fs'
import { defineConfigWithVueTs, vueTsConfigs } from '@vue/eslint-config-typescript'

/** Files of a folder that must not import what these patterns name. */
const border = (files, group, message) => ({
  files: [`${files}/**/*.{ts,vue}`],
  ignores: ['**/*.test.ts', 'sample-service/**/index.ts'],
  rules: { 'no-restricted-imports': ['error', { patterns: [{ group, message }] }] },
})

// Imports run one way: from the app's frame down to what the page runs on.
const LAYERS = ['app', 'views', 'components', 'composables', 'core', 'store', 'i18n', 'platform']
const borders = [
  ...LAYERS.slice(2).map((name, i) =>
    border(
      `src/${name}`,
      LAYERS.slice(0, i + 2).map((above) => `@/${above}`),
      `Imports run one way: ${LAYERS.join(', ')}.`,
    ),
  ),
  ...readdirSync('src/views').map((area) =>
    border(
      `src/views/${area}`,
      ['@/app', '@/views/*', `!@/views/${area}`],
      'An area imports no other; what two need stands in components, composables or core.',
    ),
  ),
  border('sample-service', ['**/areas/*'], 'Imports run one way: index, areas, service, data.'),
  border('sample-service/areas', ['./*'], 'An area imports no other; what two need stands beside `area.ts`.'),
]

export default defineConfigWithVueTs(
  { ignores: ['dist/', 'node_modules/', 'public/', 'test-results/'] },
  vue.configs['flat/recommended'],
  vueTsConfigs.recommended,
  prettier,
  {
    rules: {
      'vue/no-v-html': 'error',
      'vue/multi-word-component-names': 'off',
      'vue/component-definition-name-casing': 'off',
      'vue/require-default-prop': 'off',
    },
  },
  ...borders,
  // Blocks keep what the learner does in their item, the lesson's own record. The prop itself stays.
  {
    files: ['src/{views,components}/lesson/**/*.vue'],
    rules: { 'vue/no-mutating-props': ['error', { shallowOnly: true }] },
  },
  // What stands over a screen closes by the back gesture and Escape and gives the focus back: PopupFrame does it.
  {
    files: ['src/**/*.vue'],
    ignores: ['src/components/dialogs/PopupFrame.vue', 'src/views/signin/FeishuBinding.vue'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: 'ImportSpecifier[imported.name=/^(Popup|Dialog|ActionSheet)$/]',
          message: 'Use PopupFrame, a sheet of components/dialogs, or askConfirm.',
        },
      ],
    },
  },
  // The root view and its cache know the bottom menu as `Footer`.
  { files: ['src/app/BottomMenu.vue'], rules: { 'vue/no-reserved-component-names': 'off' } },
  // The one place that draws markup: it cleans it first.
  {
    files: ['src/components/page/RichText.vue'],
    rules: { 'vue/no-v-html': 'off', 'vue/no-v-text-v-html-on-component': 'off' },
  },
)

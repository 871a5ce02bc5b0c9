const preset = require('jest-expo/jest-preset');

const sources = '\\.[jt]sx?$';
const [babel, babelOptions] = preset.transform[sources];

// These ship ES modules, so Babel must translate them too.
const esm =
  'react-native|@react-native|expo|@expo|@react-navigation|@shopify|react-redux|@reduxjs|immer|@noble';

/** @type {import('jest').Config} */
module.exports = {
  preset: 'jest-expo',
  roots: ['<rootDir>/src'],
  resolver: '<rootDir>/test/resolver.js',
  setupFiles: ['react-native-gesture-handler/jestSetup', '<rootDir>/test/setup.js'],
  testEnvironment: '<rootDir>/test/environment.js',
  // A file's first test also translates what it draws: on a busy machine with an empty cache that took 12 s.
  testTimeout: 60000,
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    '^@assets/(.*)$': '<rootDir>/assets/$1',
    '^@test/(.*)$': '<rootDir>/test/$1',
    '^@build-settings$': '<rootDir>/settings/local.json',
    '^@react-native-async-storage/async-storage$':
      '@react-native-async-storage/async-storage/jest/async-storage-mock',
    '^@shopify/flash-list$': '<rootDir>/test/FlashList.js',
    '^expo-(audio|video)$': '<rootDir>/test/media.js',
    '^\\./(ExpoSQLite|SQLiteDevToolsClient)$': '<rootDir>/test/$1.js',
  },
  transform: { [sources]: [babel, { ...babelOptions, plugins: [require.resolve('./test/importOnDemand')] }] },
  transformIgnorePatterns: [
    `/node_modules/(?!(${esm}))`,
    '/node_modules/react-native-reanimated/plugin/',
    '/node_modules/@react-native/babel-preset/',
  ],
};

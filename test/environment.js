// Jest gives a finished worker half a second to go, and Node can spend longer than that freeing React
// Native's modules. This skips the freeing. A test that leaves a timer running is still reported.
process.once('exit', (status) => process.send && process.exit(status));

module.exports = require(require('jest-expo/jest-preset').testEnvironment);

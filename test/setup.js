// The app's development log would bury the test results.
console.debug = () => undefined;

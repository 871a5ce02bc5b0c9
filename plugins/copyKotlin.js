const { readFileSync, writeFileSync } = require('node:fs');
const { dirname, join } = require('node:path');

/** Puts a Kotlin file of this folder beside a class of the generated app, and into its package. */
module.exports = function copyKotlin(name, { path, contents }) {
  const packageLine = /^package .*/m;
  const code = readFileSync(join(__dirname, name), 'utf8');
  writeFileSync(join(dirname(path), name), code.replace(packageLine, contents.match(packageLine)[0]));
};

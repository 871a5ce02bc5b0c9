// Jest cannot run `import()`, by which screens and heavy libraries load on first use. This Babel plugin
// turns it into a `require` that is just as late.
module.exports = ({ template }) => ({
  visitor: {
    CallExpression(path) {
      if (path.node.callee.type !== 'Import') return;
      path.replaceWith(
        template.expression.ast`Promise.resolve().then(() => require(${path.node.arguments[0]}))`,
      );
    },
  },
});

const { createHash } = require('node:crypto');
const { relative } = require('node:path');
const { Chunk } = require('@expo/metro-config/build/serializer/serializeChunks');
const { planChunks } = require('./planChunks');

const FOLDER = '_expo/static/js/web';
const LOADER = require.resolve('./loadChunks');

/**
 * Expo's browser export puts whatever two `import()`s share into the first download, which so grows with
 * every feature. This writes the scripts anew by `planChunks`. Phones and the dev server are left alone.
 */
function withChunks(config) {
  const { customSerializer } = config.serializer;
  config.serializer.customSerializer = Object.assign(async (entry, preModules, graph, options) => {
    const exported = await customSerializer(entry, preModules, graph, options);
    const { platform, dev } = graph.transformOptions;
    if (platform !== 'web' || dev || !exported.artifacts) return exported;
    return { ...exported, artifacts: rewrite(exported.artifacts, config, entry, preModules, graph, options) };
  }, customSerializer);

  const { resolveRequest } = config.resolver;
  config.resolver.resolveRequest = (context, name, platform) =>
    platform === 'web' &&
    name === config.transformer.asyncRequireModulePath &&
    context.originModulePath !== LOADER
      ? { type: 'sourceFile', filePath: LOADER }
      : resolveRequest(context, name, platform);
  return config;
}

function rewrite(artifacts, config, entry, preModules, graph, options) {
  const { first, chunks } = planChunks(graph.dependencies, entry);
  const createModuleId = (path) => options.createModuleId(path, { platform: 'web', environment: 'client' });
  const codeOf = (paths, isFirst, addresses) => {
    const modules = new Set(paths.map((path) => graph.dependencies.get(path)));
    const chunk = new Chunk(entry, modules, graph, { ...options, createModuleId }, !isFirst);
    return chunk.serializeToCodeWithTemplates(config.serializer, {
      preModules: isFirst ? preModules : [],
      skipWrapping: false,
      sourceMapUrl: undefined,
      computedAsyncModulePaths: addresses,
    }).code;
  };

  // A worker is whole in itself, and stays as Expo wrote it.
  const workers = artifacts
    .filter(({ type, metadata }) => type === 'js' && isWorker(metadata.modulePaths[0], graph))
    .map((file) => ({ ...file, metadata: { ...file.metadata, requires: [] } }));
  const addresses = Object.fromEntries(
    workers.map((file) => [file.metadata.modulePaths[0], `/${file.filename}`]),
  );

  // Chunks name each other, so they share one hash: that of all the code and of how it is dealt out.
  const hash = createHash('md5').update(JSON.stringify(addresses));
  for (const { paths } of [{ paths: first }, ...chunks])
    hash.update(codeOf(paths, paths === first, addresses));
  const build = hash.digest('hex').slice(0, 16);

  const files = chunks.map(({ users, paths }, index) => {
    const name = users.length === 1 ? nameOf(users[0], options.projectRoot) : 'shared';
    const filename = `${FOLDER}/${name}-${index}-${build}.js`;
    for (const user of users) addresses[user] = [...(addresses[user] ?? []), `/${filename}`];
    return { filename, paths };
  });
  const scripts = [{ filename: `${FOLDER}/index-${build}.js`, paths: first }, ...files].map(
    ({ filename, paths }) => ({
      type: 'js',
      filename,
      originFilename: relative(options.projectRoot, paths[0]),
      metadata: { isAsync: paths !== first, requires: [], modulePaths: paths },
      source: codeOf(paths, paths === first, addresses),
    }),
  );
  return [...scripts, ...workers, ...artifacts.filter(({ type }) => type !== 'js' && type !== 'map')];
}

function isWorker(path, graph) {
  return [...(graph.dependencies.get(path)?.inverseDependencies ?? [])].some((user) =>
    [...graph.dependencies.get(user).dependencies.values()].some(
      ({ absolutePath, data }) => absolutePath === path && data.data.asyncType === 'worker',
    ),
  );
}

function nameOf(path, root) {
  return relative(root, path)
    .replace(/^(src|node_modules)\W|\.\w+$/g, '')
    .replace(/\W+/g, '-');
}

module.exports = { withChunks };

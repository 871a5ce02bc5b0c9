import { once } from 'node:events';
import { readFile } from 'node:fs/promises';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, sep } from 'node:path';
import localSettings from '../../settings/local.json';
import { WEB_BUILD } from './webBuild';

export interface AppServer {
  url: string;
  close(): Promise<void>;
}

const HASHED_NAME = /[.-][0-9a-f]{32}(@\dx)?\.\w+$/;
const MEDIA_TYPES: Record<string, string> = {
  '.css': 'text/css',
  '.gif': 'image/gif',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.mp3': 'audio/mpeg',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.wav': 'audio/wav',
  '.woff2': 'font/woff2',
};

/** The local settings that name the marketplace, pointed at where it really listens. */
export function settingsFor(marketplaceUrl: string): Record<string, string> {
  const usual = localSettings.SERVER_BASE_URL;
  return Object.fromEntries(
    Object.entries(localSettings)
      .filter(([, value]) => value.startsWith(usual))
      .map(([key, value]) => [key, value.replace(usual, marketplaceUrl)]),
  );
}

/**
 * Serves the finished browser build on loopback. It sends no COOP or COEP header: with them the window that
 * stands for the in-app browser would look closed at once.
 */
export async function serveApp(port: number, marketplaceUrl: string): Promise<AppServer> {
  const settingsScript = `<script>globalThis.servedSettings=${JSON.stringify(settingsFor(marketplaceUrl))}</script>`;
  const server = createServer((request, response) => {
    answer(request, response, settingsScript).catch(() => response.writeHead(404).end());
  });
  await once(server.listen(port, '127.0.0.1'), 'listening');

  return {
    url: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    async close() {
      server.close().closeAllConnections();
      await once(server, 'close');
    },
  };
}

async function answer(request: IncomingMessage, response: ServerResponse, settingsScript: string) {
  const path = decodeURIComponent(new URL(request.url ?? '/', 'http://127.0.0.1').pathname);
  if (extname(path) === '' || path === '/index.html') {
    const page = await readFile(join(WEB_BUILD, 'index.html'), 'utf8');
    response.writeHead(200, { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-cache' });
    response.end(page.replace('</head>', `${settingsScript}</head>`));
    return;
  }

  const file = join(WEB_BUILD, path);
  if (!file.startsWith(WEB_BUILD + sep)) throw new Error('Outside the build');
  const takesGzip = request.headers['accept-encoding']?.includes('gzip');
  const compressed = takesGzip ? await readFile(`${file}.gz`).catch(() => undefined) : undefined;
  const content = compressed ?? (await readFile(file));
  response.writeHead(200, {
    'content-type': MEDIA_TYPES[extname(file)] ?? 'application/octet-stream',
    'content-length': content.length,
    'cache-control': HASHED_NAME.test(file) ? 'max-age=31536000, immutable' : 'no-cache',
    vary: 'accept-encoding',
    ...(compressed && { 'content-encoding': 'gzip' }),
  });
  response.end(content);
}

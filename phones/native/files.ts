import type { Engine } from '../engine';
import type { Untyped } from '../screen/views';
import type { Disk } from './storage';

type Done = (error?: string | null, result?: unknown) => void;

const NO_SUCH_FILE = 'No such file';
const FULL = 'write failed: ENOSPC (No space left on device)';

/** The parts of a form, written as both phones write them: with their headers as they are. */
export function formRequest(parts: { headers: Record<string, string>; content: string }[]) {
  const boundary = crypto.randomUUID();
  const written = parts.map(({ headers, content }) => {
    const lines = Object.entries(headers).map(([name, value]) => `${name}: ${value}\r\n`);
    return `--${boundary}\r\n${lines.join('')}\r\n${content}\r\n`;
  });
  return {
    headers: { 'content-type': `multipart/form-data; boundary=${boundary}` },
    body: `${written.join('')}--${boundary}--\r\n`,
  };
}

/** Behind `react-native-blob-util`, which also sends an Android phone's files. */
export function filesModule({ handOver, working }: Engine, disk: Disk) {
  const { files } = disk;
  const under = (path: string) => [...files.keys()].filter((file) => `${file}/`.startsWith(`${path}/`));
  function copy(from: string, to: string, done: Done) {
    const content = files.get(from);
    if (content === undefined) return done(NO_SUCH_FILE);
    if (disk.isFull) return done(FULL);
    files.set(to, content);
    done();
  }
  return {
    constants: { CacheDir: '/cache', DocumentDir: '/documents', LegacyDownloadDir: '/downloads' },
    ls: async (folder: string) =>
      handOver([...new Set(under(folder).map((file) => file.slice(folder.length + 1).split('/')[0]))]),
    stat: (path: string, done: Done) =>
      files.has(path)
        ? done(null, handOver({ path, size: String(files.get(path)?.length) }))
        : done(NO_SUCH_FILE),
    // Its numbers come as texts.
    lstat: (folder: string, done: Done) =>
      done(
        null,
        handOver(
          under(folder).map((path) => ({
            path,
            size: String(files.get(path)?.length),
            lastModified: String(files.writtenAt.get(path)),
          })),
        ),
      ),
    df: (done: Done) => done(null, handOver({ internal_free: disk.isFull ? '0' : '1000000000' })),
    cp: copy,
    mv(from: string, to: string, done: Done) {
      copy(from, to, done);
      files.delete(from);
    },
    unlink(path: string, done: Done) {
      for (const file of under(path)) files.delete(file);
      done(null);
    },
    async fetchBlobForm(...[, , method, url, headers, parts, done]: Untyped[]) {
      const form = formRequest(
        parts.map(({ name, filename, type, data }: Untyped) => ({
          headers: {
            'content-disposition': `form-data; name="${name}"${filename === undefined ? '' : `; filename="${filename}"`}`,
            'content-type': type ?? 'text/plain',
          },
          content: files.get(data.replace(/^ReactNativeBlobUtil-file:\/\//, '')) ?? data,
        })),
      );
      const allHeaders = new Headers(headers);
      allHeaders.set('content-type', form.headers['content-type']);
      const reply = await working(fetch(url, { method, headers: allHeaders, body: form.body }));
      done(null, 'utf8', await reply.text(), handOver({ status: reply.status }));
    },
  };
}

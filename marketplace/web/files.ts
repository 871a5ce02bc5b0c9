import { readFile } from 'node:fs/promises';
import { extname, join, sep } from 'node:path';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { HttpError } from '../core/feature';
import type { Stage } from '../core/stage';

const FOLDERS = { '/assets/app/providerApp/*': 'pictures', '/sample-media/*': 'media' };

const MEDIA_TYPES: Record<string, string> = {
  '.jpg': 'image/jpeg',
  '.mp3': 'audio/mpeg',
  '.mp4': 'video/mp4',
  '.pdf': 'application/pdf',
  '.png': 'image/png',
  '.webm': 'video/webm',
};

/** One short film stands in for all the tutorials and the seeded intro videos. */
const SAMPLE_VIDEO = 'howBrivoloWorks/What is Brivolo Partnership new end.mp4';
const OTHER_FILMS = /^(howBrivoloWorks|video)\/[\w+]+\.mp4$/;

const PLACEHOLDER_PHOTO = `<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96" viewBox="0 0 96 96">
<path fill="#e4e9f0" d="M0 0h96v96H0z"/><g fill="#a9b4c4"><circle cx="48" cy="38" r="17"/>
<circle cx="48" cy="96" r="35"/></g></svg>`;

/** Stock pictures, the media bucket, and what members have uploaded. */
export function serveFiles(server: FastifyInstance, stage: Stage) {
  for (const [url, name] of Object.entries(FOLDERS)) {
    const folder = join(__dirname, '..', name);
    server.get<{ Params: { '*': string } }>(url, async (request, reply) => {
      const path = join(folder, request.params['*'].replace(OTHER_FILMS, SAMPLE_VIDEO));
      const content = path.startsWith(folder + sep) && (await readFile(path).catch(() => undefined));
      if (!content) throw new HttpError(404, 'No such file');
      reply.header('cache-control', 'max-age=300');
      return send(request, reply, MEDIA_TYPES[extname(path)] ?? 'application/octet-stream', content);
    });
  }

  server.get<{ Params: { file: string } }>('/sample-media/member/photo/:file', ({ params }, reply) =>
    reply.redirect(`/assets/app/providerApp/portrait-${(Number.parseInt(params.file, 10) % 8) + 1}.png`),
  );

  server.get<{ Params: { name: string } }>('/uploads/:name', (request, reply) => {
    const file = stage.world.uploads.find(request.params.name);
    if (!file) throw new HttpError(404, 'No such file');
    return send(request, reply, file.type, file.content);
  });

  server.get('/assets/new-ui/member.svg', (_, reply) => reply.type('image/svg+xml').send(PLACEHOLDER_PHOTO));
}

/** Players ask for a video in ranges, and cannot seek without them. */
function send(request: FastifyRequest, reply: FastifyReply, type: string, content: Buffer) {
  reply.type(type).header('accept-ranges', 'bytes').header('x-content-type-options', 'nosniff');
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(request.headers.range ?? '') ?? [];
  if (!from && !to) return reply.send(content);

  const size = content.length;
  const first = from ? Number(from) : Math.max(size - Number(to), 0);
  const last = from && to ? Math.min(Number(to), size - 1) : size - 1;
  if (first > last) return reply.status(416).header('content-range', `bytes */${size}`).send();
  return reply
    .status(206)
    .header('content-range', `bytes ${first}-${last}/${size}`)
    .send(content.subarray(first, last + 1));
}

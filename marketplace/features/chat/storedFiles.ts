import { defineRows, type Row } from '../../tables';
import type { Account } from '../../world/accounts';
import { DAY } from '../../world/clock';
import { defineTable, type World } from '../../world/world';
import type { NewMessage } from './conversation';

/** A file that a provider keeps on the marketplace. Its id travels as `unitId` too. */
export interface KeptFile extends Row {
  name: string;
  type: string;
  url: string;
  bytes: number;
  at: number;
}

export const keptFiles = defineRows<KeptFile>('file', 1_900_001);

const seededMembers = defineTable(() => new Set<number>());

const SEEDS: [name: string, type: string, path: string, bytes: number][] = [
  ['Revision guide.pdf', 'application/pdf', '/sample-media/course/guide.pdf', 48_000],
  ['Worksheet 1.png', 'image/png', '/assets/app/providerApp/worksheet.png', 21_000],
  ['Listening exercise.mp3', 'audio/mpeg', '/sample-media/call-recording.mp3', 64_000],
  [
    'An introduction to the course, for parents.mp4',
    'video/mp4',
    '/sample-media/howBrivoloWorks/lesson.mp4',
    1_300_000,
  ],
];

/** The newest first. */
export function filesOf(world: World, account: Account) {
  if (world.name !== 'empty' && !seededMembers(world).has(account.memberId)) {
    seededMembers(world).add(account.memberId);
    for (const [place, [name, type, path, bytes]] of SEEDS.entries()) {
      const at = world.clock.now() - (place + 1) * 3 * DAY;
      keptFiles.add(world, account, { name, type, url: world.origin + path, bytes, at });
    }
  }
  return keptFiles.of(world, account).sort((one, other) => other.at - one.at);
}

const ICONS: [RegExp, string][] = [
  [/pdf/, 'file-pdf'],
  [/^video/, 'video'],
  [/^audio/, 'audio'],
  [/powerpoint|presentation/, 'ppt'],
  [/document|^text/, 'docs'],
];

export const iconOf = (world: World, { type }: KeptFile) =>
  `${world.origin}/assets/app/providerApp/${ICONS.find(([kind]) => kind.test(type))?.[1] ?? 'file'}.png`;

export const sizeOf = ({ bytes }: KeptFile) =>
  bytes < 2 ** 20 ? `${Math.ceil(bytes / 1024)} KB` : `${(bytes / 2 ** 20).toFixed(1)} MB`;

export function attachmentOf(world: World, file: KeptFile, canDownload: boolean): NewMessage {
  const details = { unitId: file.id, contentType: file.type, contentName: file.name, canDownload };
  return {
    type: 'ATTACHMENT',
    attachmentDetails: JSON.stringify(details),
    fileContentUrl: file.url,
    iconUrl: iconOf(world, file),
    size: sizeOf(file),
  };
}

import { isIos } from '@/platform/device';

/** A Word or a ZIP file, for example. */
const LEFT_WHITE = /^application\/(?!.*(json|xml)$)|csv|rtf|calendar|vcard/;
/** An iPhone's web view shows these all the same. */
const OFFICE = /word|excel|powerpoint|officedocument|csv|rtf|pages|numbers|keynote/;

/** An SVG is no picture to a phone, and may hold scripts: it goes to the web view, which runs none. */
export function viewerOf(contentType: string) {
  if (contentType === 'application/pdf') return 'pdf';
  if (contentType.includes('video/')) return 'video';
  if (contentType.includes('audio/')) return 'audio';
  if (contentType.startsWith('image/') && !contentType.includes('svg')) return 'picture';
  return LEFT_WHITE.test(contentType) && !(isIos() && OFFICE.test(contentType)) ? 'none' : 'page';
}

const EXTENSIONS: Record<string, string> = {
  'text/plain': 'txt',
  'audio/mpeg': 'mp3',
  'image/jpeg': 'jpg',
  'image/svg+xml': 'svg',
  'video/quicktime': 'mov',
  'application/msword': 'doc',
};

/** Numbered, so that two files of one name do not replace each other. */
export function savedNameOf(contentName: string, contentType: string, url: string, now: Date) {
  const [base = ''] = (contentName.split(/[/\\]/).at(-1) ?? '').split('.');
  const extension =
    /\.(\w{1,8})$/.exec(new URL(url).pathname)?.[1] ??
    EXTENSIONS[contentType] ??
    /\/(\w{1,5})$/.exec(contentType)?.[1];
  const name = `${base || 'file'}_${now.getTime() + now.getSeconds()}`;
  return extension ? `${name}.${extension}` : name;
}

import { decodeEntities } from '@/services/decodeEntities';
import { escapeRegExp } from '@/services/textFormats';

type Marks = { bold?: true; italic?: true; underline?: true; strike?: true; href?: string };
export type Run = Marks & { text: string };
export type Picture = { src: string; alt?: string };
export type Piece = Run | Picture;
export type Reading = {
  /** A person wrote it: whatever only looks like markup, since it is never closed, stays as it was typed. */
  isTyped?: boolean;
};

const MARKS = new Map<string, Marks>([
  ...['b', 'strong', 'h1', 'h2', 'h3', 'h4', 'h5', 'h6'].map((tag): [string, Marks] => [tag, { bold: true }]),
  ['i', { italic: true }],
  ['em', { italic: true }],
  ['u', { underline: true }],
  ['s', { strike: true }],
  ['del', { strike: true }],
  ['strike', { strike: true }],
]);
const BLOCKS = new Set([
  'p',
  'div',
  'ul',
  'ol',
  'li',
  'tr',
  'hr',
  'blockquote',
  'h1',
  'h2',
  'h3',
  'h4',
  'h5',
  'h6',
]);
const DROPPED_WITH_CONTENT = new Set([
  'script',
  'style',
  'iframe',
  'object',
  'svg',
  'template',
  'head',
  'title',
]);
const MAX_DEPTH = 40;

// No part of a tag may hold "<", so a text full of unclosed tags is still read in one pass.
const TAG = /<!--|<![^<>]*>|<(\/?)([a-z][a-z0-9]*)((?:[\s/](?:"[^"<]*"|'[^'<]*'|[^<>"'])*)?)>/gi;
const WEB_ADDRESS = /^https?:\/\//i;

/**
 * Reads markup into runs of text and pictures. Only emphasis, links, line breaks, lists and pictures
 * mean something; other tags fall away, and no attribute but `href`, `src` and `alt` is ever read.
 */
export function readHtml(html: string, { isTyped }: Reading = {}): Piece[] {
  const page = new Page();
  const tags = new RegExp(TAG);
  const closed = new Set(html.toLowerCase().match(/<\/[a-z][a-z0-9]*/g));
  const markup = isTyped ? placesOfMarkup(html) : undefined;
  let position = 0;
  for (let match = tags.exec(html); match; match = tags.exec(html)) {
    const [whole, closing, spelledName = '', attributes = ''] = match;
    const name = spelledName.toLowerCase();
    if (markup ? !markup.has(match.index) : name && !closed.has(`</${name}`) && isProse(name, attributes))
      continue;
    page.write(decodeEntities(html.slice(position, match.index)));
    if (whole === '<!--') tags.lastIndex = endOf(/-->/g, html, tags.lastIndex);
    else if (closing) page.close(name);
    else if (!DROPPED_WITH_CONTENT.has(name)) page.open(name, attributes);
    else if (!attributes.endsWith('/'))
      tags.lastIndex = endOf(new RegExp(`</${name}\\s*>`, 'gi'), html, tags.lastIndex);
    position = tags.lastIndex;
  }
  page.write(decodeEntities(html.slice(position)));
  return page.pieces;
}

/** What a reader would see of a text with markup. */
export function plainText(html: string, reading?: Reading) {
  return readHtml(html, reading)
    .filter(isRun)
    .map((run) => run.text)
    .join('');
}

export function isRun(piece: Piece): piece is Run {
  return 'text' in piece;
}

export function isWebAddress(target: string) {
  return WEB_ADDRESS.test(target);
}

/** Cuts a text at every occurrence of `sought`, whatever its case; the occurrences are the odd parts. */
export function splitAtMatches(text: string, sought: string | undefined): string[] {
  if (!sought) return [text];
  return text.split(new RegExp(`(${escapeRegExp(sought)})`, 'i'));
}

/** Where the line breaks, the pictures and the two ends of whatever is closed begin. */
function placesOfMarkup(html: string) {
  const places = new Set<number>();
  const unclosed = new Map<string, number[]>();
  const lastCommentEnd = html.lastIndexOf('-->');
  for (const { 0: whole, 1: closing, 2: spelledName = '', index } of html.matchAll(TAG)) {
    const name = spelledName.toLowerCase();
    const openings = unclosed.get(name) ?? [];
    unclosed.set(name, openings);
    if (name === 'br' || name === 'img' || (whole === '<!--' && index < lastCommentEnd)) places.add(index);
    else if (!closing) openings.push(index);
    else for (const opening of openings.splice(-1)) places.add(opening).add(index);
  }
  return places;
}

/** Tutors write "a<b and c>d" and "vector<int>", which only look like tags that are never closed. */
function isProse(name: string, attributes: string) {
  if (attributes.includes('=') || attributes.endsWith('/') || DROPPED_WITH_CONTENT.has(name)) return false;
  return attributes.trim() !== '' || !(MARKS.has(name) || BLOCKS.has(name) || name === 'br');
}

class Page {
  readonly pieces: Piece[] = [];
  private readonly opened: { name: string; marks?: Marks; items: number }[] = [];
  /** Line breaks are owed, not written, so that none stands at the start or the end. */
  private breaksOwed = 0;
  private atLineStart = true;

  write(text: string) {
    const shown = this.atLineStart ? text.trimStart() : text;
    if (!shown) return;
    const last = this.pieces.at(-1);
    if (last && isRun(last) && this.breaksOwed)
      last.text = last.text.trimEnd() + '\n'.repeat(this.breaksOwed);
    this.pieces.push(Object.assign({ text: shown }, ...this.opened.map((tag) => tag.marks)));
    this.breaksOwed = 0;
    this.atLineStart = false;
  }

  open(name: string, attributes: string) {
    if (name === 'br') return this.breakLine(Math.min(this.breaksOwed + 1, 3));
    if (name === 'img') return this.addPicture(attributes);
    if (BLOCKS.has(name)) this.breakLine(1);
    if (name === 'li') this.startItem();
    if (name === 'td' || name === 'th') this.write(' ');
    const marks = name === 'a' ? linkMarks(attributes) : MARKS.get(name);
    const isRemembered = marks || name === 'ul' || name === 'ol';
    if (isRemembered && this.opened.length < MAX_DEPTH) this.opened.push({ name, marks, items: 0 });
  }

  close(name: string) {
    const index = this.opened.map((tag) => tag.name).lastIndexOf(name);
    if (index >= 0) this.opened.splice(index, 1);
    if (BLOCKS.has(name)) this.breakLine(name === 'p' ? 2 : 1);
  }

  private breakLine(breaks: number) {
    const last = this.pieces.at(-1);
    const followsBullet = this.atLineStart && this.breaksOwed === 0 && last;
    if (!followsBullet) this.breaksOwed = Math.max(this.breaksOwed, breaks);
    this.atLineStart = true;
  }

  private startItem() {
    const list = this.opened.filter((tag) => !tag.marks).at(-1);
    this.write(list?.name === 'ol' ? `${++list.items}. ` : '• ');
    this.atLineStart = true;
  }

  private addPicture(attributes: string) {
    const src = attribute(attributes, 'src');
    if (!src || !isWebAddress(src)) return;
    this.pieces.push({ src, alt: attribute(attributes, 'alt') });
    this.breaksOwed = 0;
    this.atLineStart = true;
  }
}

/** A target is a web address or has no scheme at all; browsers overlook blanks and controls in a scheme. */
function linkMarks(attributes: string): Marks | undefined {
  const href = attribute(attributes, 'href');
  if (!href) return undefined;
  const hasScheme = /^[^/?#]*:/.test(href);
  return !hasScheme || isWebAddress(href) ? { href } : undefined;
}

function attribute(attributes: string, wanted: string) {
  for (const [, name, ...values] of attributes.matchAll(
    /([^\s=/]+)(?:\s*=\s*(?:"([^"]*)"|'([^']*)'|(\S*)))?/g,
  )) {
    if (name?.toLowerCase() === wanted) return decodeEntities(values.join('')).trim();
  }
  return undefined;
}

function endOf(ending: RegExp, html: string, from: number) {
  ending.lastIndex = from;
  return ending.exec(html) ? ending.lastIndex : html.length;
}

import { settings } from '../settings';

// A colon before digits is a port ("example.com:8080"), not the end of a scheme.
const HAS_SCHEME = /^[a-z][a-z0-9+.-]*:(?!\d)/i;

/**
 * The address in its normal form, encoded once, or nothing unless it is an http or https address.
 * Without a scheme it gets "https://"; a bare path is a page of the marketplace.
 */
export function validateUrl(text: string | null | undefined): string | undefined {
  const given = typeof text === 'string' ? text.trim() : '';
  if (given === '') return undefined;
  if (HAS_SCHEME.test(given)) return parse(given)?.href;
  return parse(/^\/(?!\/)/.test(given) ? serverAddress(given) : `https://${given}`)?.href;
}

/** Server base and path with exactly one "/" between them, so that no path can change the host. */
export function serverAddress(path: string): string {
  return path === ''
    ? settings.SERVER_BASE_URL
    : `${settings.SERVER_BASE_URL}/${path.replace(/^[/\\]+/, '')}`;
}

/** Path, query and fragment of an address of the marketplace itself; nothing for any other. */
export function serverPathOf(address: string): string | undefined {
  const url = parse(validateUrl(address) ?? '');
  if (!url || !hasOrigin(url.href, settings.SERVER_BASE_URL)) return undefined;
  return url.pathname + url.search + url.hash;
}

export function hasOrigin(address: string, base: string): boolean {
  const origin = parse(address)?.origin;
  return origin !== undefined && origin === parse(base)?.origin;
}

function parse(address: string): URL | undefined {
  try {
    const url = new URL(address);
    return url.protocol === 'http:' || url.protocol === 'https:' ? url : undefined;
  } catch {
    return undefined;
  }
}

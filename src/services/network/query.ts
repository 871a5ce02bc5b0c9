export type RequestParams = Record<string, unknown>;

/**
 * Adds `params` to an address, each key and value encoded once: pass plain text. Records, lists and
 * null travel as JSON, absent values not at all.
 */
export function withQuery(address: string, params: RequestParams): string {
  const query = Object.entries(params)
    .filter(([, value]) => value !== undefined)
    .map(
      ([key, value]) => `${encode(key)}=${encode(typeof value === 'object' ? JSON.stringify(value) : value)}`,
    )
    .join('&');
  if (query === '' && address.includes('?')) return address;
  return `${address}${address.includes('?') ? '&' : '?'}${query}`;
}

// Half an emoji, as a length limit can leave one, would make `encodeURIComponent` throw.
const SURROGATES = /[\uD800-\uDBFF][\uDC00-\uDFFF]|[\uD800-\uDFFF]/g;

function encode(value: unknown) {
  return encodeURIComponent(
    String(value).replace(SURROGATES, (found) => (found.length === 2 ? found : '\uFFFD')),
  );
}

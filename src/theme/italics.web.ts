import type * as Phone from './italics';

// A browser slants the upright face, which keeps two files out of the first download.
export const italicFiles: typeof Phone.italicFiles = {};

export const Italics: typeof Phone.Italics = { book: { fontStyle: 'italic' }, bold: { fontStyle: 'italic' } };

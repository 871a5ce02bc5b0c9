/** Phones take 255 bytes, and a letter may need three. */
const LONGEST_NAME = 80;

/** A name may come from another member, and must not decide where the file lands. */
export function safeFileName(name: string) {
  const lastSegment = name.split(/[/\\]/).at(-1) ?? '';
  return (
    lastSegment
      .slice(-LONGEST_NAME)
      .replace(/[^\p{L}\p{M}\p{N}_.-]/gu, '_')
      .replace(/^\.+/, '') || 'file'
  );
}

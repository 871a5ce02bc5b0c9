const LONGEST_NAME = 120;

/** A name may come from another member, and must not decide where the file lands. */
export function safeFileName(name: string) {
  const lastSegment = name.split(/[/\\]/).at(-1) ?? '';
  return (
    lastSegment
      .replace(/[^\w.-]/g, '_')
      .slice(-LONGEST_NAME)
      .replace(/^\.+/, '') || 'file'
  );
}

/** The code at the end of a link such as "https://host/live/CODE?x=1"; empty for any other link. */
export function classKeyOf(link: string) {
  const [, ...path] = link
    .trim()
    .replace(/^.*:\/\//, '')
    .replace(/\/$/, '')
    .split('/');
  const [key = ''] = (path.at(-1) ?? '').split('?');
  return path[0] === 'live' && key !== 'live' ? key : '';
}

/** The line under a group's name. */
export function memberNames(names: string[] = []) {
  if (names.length <= 3) return names.join(',');
  const shown = names.slice(0, 3).map((name) => name.trim());
  return `${shown.join(', ')} + ${names.length - 3}`;
}

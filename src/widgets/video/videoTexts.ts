/** Encodes what may not stand in an address. Escapes that are there already, as in signed links, stay. */
export function videoAddress(url = ''): string {
  try {
    return encodeURI(url.trim()).replace(/%25(?=[0-9a-f]{2})/gi, '%');
  } catch {
    return '';
  }
}

/** 4503 is "75:03". */
export function playTime(seconds: number): string {
  const whole = Math.floor(seconds);
  return `${Math.floor(whole / 60)}:${String(whole % 60).padStart(2, '0')}`;
}

import type { PhotoProps } from './Photo';

/** The toolkit's own image is drawn three times and measured once for each address, which a scrolling list feels. */
export function Photo({ uri }: PhotoProps) {
  return <div style={{ ...COVER, backgroundImage: `url(${JSON.stringify(uri)})` }} />;
}

const COVER = {
  position: 'absolute',
  inset: 0,
  backgroundSize: 'cover',
  backgroundPosition: 'center',
} as const;

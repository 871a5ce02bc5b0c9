import { settings } from '@/services/settings';

const shortLink = settings.VIDEO_SHORT_LINK_HOST.replaceAll('.', '\\.');
const AFTER_LAST_MARKER = new RegExp(`^.*(?:${shortLink}/|vi?/|u/\\w/|embed/|[?&]vi?=)([^#&?]*)`);

/** The page that plays a video of the video service. Nothing for a link without a plain id: the page runs scripts. */
export function embedAddress(url: string | undefined) {
  const id = AFTER_LAST_MARKER.exec(url ?? '')?.[1] ?? '';
  if (!/^[\w-]+$/.test(id)) return undefined;
  return `${settings.VIDEO_EMBED_URL}/embed/${id}?rel=0&autoplay=0&showinfo=0&controls=0`;
}

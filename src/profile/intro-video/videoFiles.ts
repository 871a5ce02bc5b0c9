import { pickFiles } from '@/platform/files/pickers';
import { getVideoUrl } from '@/services/network/mediaAddresses';
import type { IntroVideoItem } from './api';

/** A video is stored under a key of the media bucket, or under a complete address. */
export function playableAddress({ introVideo: { url = '' } }: IntroVideoItem) {
  return url.startsWith('video') ? getVideoUrl(url) : url;
}

/** Nothing when the picker is cancelled or fails. */
export async function pickVideo() {
  const picked = await pickFiles({ from: 'gallery', kind: 'video' });
  return picked.outcome === 'picked' ? picked.files[0] : undefined;
}

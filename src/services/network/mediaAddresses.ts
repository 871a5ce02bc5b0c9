import { settings } from '../settings';

/** One of the server's stock pictures. */
export function getImageUrl(name: string) {
  return `${settings.SERVER_BASE_URL}/assets/app/providerApp/${name}.png`;
}

/** A stored video. The key is encoded here, once: players take the address as it is. */
export function getVideoUrl(key: string) {
  return `${settings.AWS_URL}/${settings.BUCKET_NAME}/${encodeURI(key)}`;
}

export function getMemberPhotoUrl(memberId: string, extension: string) {
  return `${settings.AWS_URL}/${settings.BUCKET_NAME}/member/photo/${memberId}-medium190.${extension}`;
}

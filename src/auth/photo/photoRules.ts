import { isIos } from '@/platform/device';
import type { PickedFile } from '@/platform/files/pickers';
import { clock } from '@/services/clock';
import { formatDate } from '@/services/dates/DateUtils';

/** The server gives one of its own pictures to a member who has none. */
export function isRealPhoto(memberPhotoURL: string | undefined): memberPhotoURL is string {
  return Boolean(memberPhotoURL) && !memberPhotoURL?.includes('assets/new-ui');
}

export function photoNote(isCompany: boolean) {
  const kind = isCompany ? 'Logo' : 'Photo';
  return `${kind} size should be at least 100px wide and up to 10MB. ${kind} format supported are .jpg, .png, .gif and .bmp`;
}

export function photoFileName({ name }: PickedFile) {
  const extension = name.slice(name.lastIndexOf('.') + 1);
  return isIos()
    ? `IMG_${formatDate(clock.date(), 'DD/MM/YY_hh:mmA')}.${extension}`
    : `memberImage.${extension}`;
}

import type { BackInfo, UpdateStateOnBack } from '@/services/navigation/routes';

/** The enquiry that a page shows, and the list row that it was opened from. */
export type Opener = { enquiryId: BackInfo['id']; itemIndex?: number; updateStateOnBack?: UpdateStateOnBack };

/** Tells the list that opened the page what became of its row. False when no list waits. */
export function handBack({ enquiryId, itemIndex, updateStateOnBack }: Opener, type: BackInfo['type']) {
  if (!updateStateOnBack || itemIndex === undefined || itemIndex === null) return false;
  updateStateOnBack({ itemIndex, id: enquiryId, type });
  return true;
}

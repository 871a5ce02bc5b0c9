import { createSignal } from '@/platform/common/signal';
import type { BackInfo, UpdateStateOnBack } from '@/services/navigation/routes';
import type { EnquiryListItem } from './api';

// An enquiry stands in several lists, so each of them hears what has become of it, and finds its row by id.

/** A star or a reminder that the server has taken, from a row or from the enquiry's page. */
export const savedChanges = createSignal<EnquiryListItem>();

export const handBacks = createSignal<Pick<BackInfo, 'id'> & { type: BackInfo['type'] | 'ignored' }>();

export const updateStateOnBack: UpdateStateOnBack = (info) => {
  if (info) handBacks.send(info);
};

/** For a page whose opener waits for no word of it. */
export const announceRead = (id: BackInfo['id']) => updateStateOnBack({ id, type: 'read' });

/** The enquiry now stands in the Ignored list, and in no other. */
export const announceIgnored = (id: BackInfo['id']) => handBacks.send({ id, type: 'ignored' });

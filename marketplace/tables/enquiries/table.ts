/*
 * Narrows the shared array of enquiries to one account, then picks an inbox list from it with a
 * predicate of `LISTS`. No list is stored, so changing a flag on an enquiry moves it between lists
 * at the next read. Lookups hand out the stored objects themselves, not copies.
 */
import type { EnquiryListType } from '@/enquiries/api';
import { HttpError } from '../../core/feature';
import type { Account } from '../../world/accounts';
import { defineTable, type World } from '../../world/world';
import type { EnquiryFields } from './change';
import { type DemoState, demoStateOf, type Enquiry, isAnswered } from './enquiry';
import { newEnquiry, seedEnquiries } from './seeds';

/** Every provider's enquiries. Each list and count of the inbox is a query over it. */
export const enquiries = defineTable(seedEnquiries);

/** Newest first, whatever list they stand in. */
export function enquiriesOf(world: World, { memberId }: Account): Enquiry[] {
  // `filter` makes a new array, so the sort leaves the table's own order alone; `terms.ts` counts
  // places in that order.
  return enquiries(world)
    .filter((enquiry) => enquiry.memberId === memberId)
    .sort((one, other) => other.createdAt - one.createdAt);
}

/** Absent for another member's enquiry, too. */
export function findEnquiry(world: World, account: Account, id: number | undefined): Enquiry | undefined {
  return enquiries(world).find(({ enqId, memberId }) => enqId === id && memberId === account.memberId);
}

/** The same, but answers 404 where there is none. */
export function ownEnquiry(world: World, account: Account, id: number | undefined): Enquiry {
  const enquiry = findEnquiry(world, account, id);
  if (!enquiry) throw new HttpError(404, 'No such enquiry');
  return enquiry;
}

/** A new, unread enquiry at the top of the inbox, unless `fields` say otherwise. */
export function addEnquiry(world: World, account: Account, fields: EnquiryFields = {}): Enquiry {
  // Counted before the push, so the first enquiry of an account gets position 0.
  const position = enquiriesOf(world, account).length;
  const enquiry = newEnquiry(world, account, position, {
    createdAt: world.clock.now(),
    isUnread: true,
    ...fields,
  });
  enquiries(world).push(enquiry);
  return enquiry;
}

export type ListName = EnquiryListType | 'CLOSED';

export function listOf(world: World, account: Account, list: ListName): Enquiry[] {
  return enquiriesOf(world, account).filter(LISTS[list]);
}

/**
 * `Object.hasOwn` turns down inherited names such as "toString", which `in` would let through to
 * `listOf` as a predicate.
 */
export const isListName = (name: string): name is ListName => Object.hasOwn(LISTS, name);

/**
 * A hired enquiry that is not archived, closed or ignored is in no list at all.
 */
const isOpen = (enquiry: Enquiry) =>
  !enquiry.isArchived && !enquiry.isClosed && !enquiry.isIgnored && enquiry.status !== 'HIRED';
const isNew = (enquiry: Enquiry) => isOpen(enquiry) && !isAnswered(enquiry);
const hasDemo = (state: DemoState) => (enquiry: Enquiry) => isOpen(enquiry) && demoStateOf(enquiry) === state;

export const LISTS: Record<ListName, (enquiry: Enquiry) => boolean> = {
  ALL: isOpen,
  NEW: isNew,
  CONTACTED: (enquiry) => isOpen(enquiry) && isAnswered(enquiry),
  // A reminder is enough to put an enquiry here, even without a star.
  STARRED: (enquiry) => isOpen(enquiry) && (enquiry.isStarred || enquiry.reminderAt !== null),
  DEMO_SCHEDULED: hasDemo('DEMO_SCHEDULED'),
  DEMO_CANCELLED: hasDemo('DEMO_CANCELLED'),
  DEMO_ATTENDED: hasDemo('DEMO_ATTENDED'),
  DEMO_ABSENT: hasDemo('DEMO_ABSENT'),
  PAYMENT_REQUESTED: (enquiry) => isOpen(enquiry) && enquiry.paymentRequestedAt !== null,
  // Inbound and free ones are left to the next two lists; one that is both stands in each of them.
  NEW_ENQUIRY: (enquiry) => isNew(enquiry) && !enquiry.isInbound && !enquiry.isFree,
  INBOUND_ENQUIRY: (enquiry) => isNew(enquiry) && enquiry.isInbound,
  FREE_ENQUIRY: (enquiry) => isNew(enquiry) && enquiry.isFree,
  REDUCED: (enquiry) => isNew(enquiry) && enquiry.reducedCoins !== null,
  // Archiving outranks the other flags: an ignored enquiry that is archived shows under ARCHIVE
  // alone.
  IGNORED: (enquiry) => enquiry.isIgnored && !enquiry.isArchived,
  ARCHIVE: (enquiry) => enquiry.isArchived,
  CLOSED: (enquiry) => enquiry.isClosed && !enquiry.isArchived,
};

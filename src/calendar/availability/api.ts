import { doneIfAccepted } from '@/services/network/changes';
import { flag, number, record, text, textOrNumber, type ValueOf } from '@/services/network/fields';
import { serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';
import { readAvailabilityMap, type SlotFields } from '../records/availability';
import { mondayOf, requestDate } from '../week/weeks';

export type PresentAvailability = ValueOf<typeof readPresentAvailability>;

export type AvailabilityRequest =
  | { enableDemoAvailable: false }
  | (SlotFields & {
      enableDemoAvailable: boolean;
      numberOfStudents: number;
      /** "DD/MM/YYYY"; absent when the availability has no end. */
      endDate?: string;
      groupStudents?: boolean;
      demoClassFor?: string;
      demoDurationOpted?: number;
    });

const readPresentAvailability = record({
  enableDemoAvailable: flag,
  availabilityData: readAvailabilityMap,
  numberOfStudents: number,
  groupStudents: flag,
  validUntillDate: textOrNumber,
  /** Minutes. */
  demoDuration: number,
  demoClassFor: text,
  isStarterPlan: flag,
  presentTier: text,
});

export const server = requestsOf({
  GET_PRESENT_AVAILABILITY: readPresentAvailability,
  SAVE_AVAILABILITY: serverReply,
});

export const loadPresentAvailability = (today: Date) =>
  server.get('GET_PRESENT_AVAILABILITY', { weekStartDate: requestDate(mondayOf(today)) });

export const saveAvailability = async (request: AvailabilityRequest) =>
  doneIfAccepted(await server.post('SAVE_AVAILABILITY', request));

import {
  anything,
  dictionary,
  type Field,
  page,
  record,
  required,
  text,
  textOrNumber,
  type ValueOf,
} from '@/services/network/fields';
import { requestsOf } from '@/services/network/replies';

export type ShareRecipient = ValueOf<typeof readNamedFields>;

const readNamedFields = record({
  name: text,
  /** A colour that begins with "#", or the address of a picture. */
  imageUrl: text,
  courseName: text,
  memberId: textOrNumber,
  batchId: textOrNumber,
  batchColour: text,
  colour: text,
  messageThreadId: textOrNumber,
  attendeeId: textOrNumber,
  /** The thread that an upload names. */
  mt: textOrNumber,
});

/** An upload hands the whole row back, so the fields that the app does not read stay in it. */
const readRecipient: Field<ShareRecipient> = (given) => {
  const named = readNamedFields(given);
  return named && { ...dictionary(anything)(given), ...named };
};

export const server = requestsOf({
  GET_SENDERS_LIST: record({ allMembersList: required(page(readRecipient)) }),
});

/** Here `offset` counts pages. */
export const loadRecipients = async (query: { offset: number; max: number } | { searchText: string }) =>
  (await server.get('GET_SENDERS_LIST', query)).allMembersList;

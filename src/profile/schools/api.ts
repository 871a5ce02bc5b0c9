import { doneIfAccepted, doneUnlessRefused } from '@/services/network/changes';
import { list, number, record, required, text, type ValueOf } from '@/services/network/fields';
import { Refusal, RequestError } from '@/services/network/RequestError';
import { refused, replyWith, serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';

export type SchoolItem = ValueOf<typeof readSchool>;
export type NewSchool = { name: string; aliases: string; type: string; pinCode: string };

const readSchool = record({
  id: required(number),
  name: text,
  address: text,
  /** Of the logo, in the provider's own list. */
  imageExtension: text,
  /** A complete address, in the results of a search. */
  image: text,
});

export const server = requestsOf({
  SCHOOL_LIST: replyWith({ schools: list(readSchool) }),
  SEARCH_SCHOOL_STUDENT: record({ schools: list(readSchool) }),
  SAVE_SCHOOL_FOR_PROVIDER: serverReply,
  CREATE_NEW_SCHOOL: replyWith({ school: record({ id: number }) }),
  DELETE_SCHOOL: serverReply,
});

export async function loadSchools() {
  const reply = await server.get('SCHOOL_LIST');
  // Taken for an empty list, a refusal would let the next save wipe the real one.
  if (refused(reply)) throw new RequestError('unusable', 'The list of schools was refused');
  return reply.schools ?? [];
}

export const loadMatchingSchools = async (searchText: string) =>
  (await server.get('SEARCH_SCHOOL_STUDENT', { searchText })).schools ?? [];

/** The server replaces its whole list by the one that is sent, and another phone may have added to it. */
export async function addSchool({ id }: SchoolItem) {
  const ids = (await loadSchools()).map((school) => school.id);
  const schoolIds = [...new Set([...ids, id])];
  return doneUnlessRefused(await server.post('SAVE_SCHOOL_FOR_PROVIDER', { schoolIds }));
}

export async function createSchool(school: NewSchool) {
  const reply = doneIfAccepted(await server.post('CREATE_NEW_SCHOOL', school));
  if (reply.school?.id === undefined) throw new Refusal();
  return reply.school.id;
}

export const deleteSchool = async (schoolId: number) =>
  doneUnlessRefused(await server.post('DELETE_SCHOOL', undefined, { query: { schoolId } }));

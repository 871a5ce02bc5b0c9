import { list, number, record, required, text, type ValueOf } from '@/services/network/fields';
import { requestsOf } from '@/services/network/replies';

export type BatchChoice = ValueOf<typeof readBatch>;
export type StudentFilterData = Awaited<ReturnType<typeof loadFilterChoices>>;

const readBatch = record({
  id: required(number),
  batchName: text,
  batchColour: text,
  courseName: text,
  studentCount: number,
});

export const server = requestsOf({
  FETCH_COURSES_FILTER: list(record({ id: required(number), label: text })),
  /** A record in place of the list says that there are none. */
  FETCH_BATCH_FILTER: (given: unknown) => list(readBatch)(given) ?? [],
});

export async function loadFilterChoices() {
  const courseList = await server.get('FETCH_COURSES_FILTER');
  return { courseList, batchList: await server.get('FETCH_BATCH_FILTER') };
}

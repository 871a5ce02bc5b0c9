import { flag, number, orNull, page, record, required, text, type ValueOf } from '@/services/network/fields';
import { requestsOf } from '@/services/network/replies';
import { PAGE_SIZE } from '../list/api';

export type ArchivedStudentItem = ValueOf<typeof readArchivedStudent>;

const readArchivedStudent = record({
  attendeeId: required(number),
  enquiryId: number,
  name: text,
  platformTag: text,
  category: text,
  location: text,
  customStudentId: text,
  batchName: orNull(text),
  hiredStatus: text,
  isRead: flag,
  isUnread: flag,
});

export const server = requestsOf({
  GET_ARCHIVE_ATTENDEE_LIST: record({ dataList: required(page(readArchivedStudent)) }),
});

export async function loadArchivedPage({ offset }: { offset: number }) {
  const { dataList } = await server.post('GET_ARCHIVE_ATTENDEE_LIST', { OFFSET: offset, MAX: PAGE_SIZE });
  return { rows: [...dataList], isLast: dataList.sentCount < PAGE_SIZE };
}

import { flag, list, record, required, text, textOrNumber, type ValueOf } from '@/services/network/fields';
import { requestsOf } from '@/services/network/replies';
import type { Id } from '../routes';

export type StoredFile = ValueOf<typeof readStoredFile>;

const readStoredFile = record({
  id: required(textOrNumber),
  fileName: text,
  iconurl: text,
  size: textOrNumber,
  date: textOrNumber,
  mime: text,
  type: text,
  fileContentUrl: text,
});

export type ClassRecording = ValueOf<typeof readRecording>;
export type ChosenRecording = ClassRecording & { title: string; isClassRecording: true };

const readRecording = record({
  liveClassId: required(textOrNumber),
  sessionId: textOrNumber,
  isDemo: flag,
  courseTitle: text,
  classTitle: text,
  contentName: text,
  /** Minutes. */
  classDuration: textOrNumber,
  numberOfStudents: textOrNumber,
  totalStudents: textOrNumber,
  // Texts to show as they are.
  datedDay: text,
  studentNamelist: text,
  startTime: text,
  endTime: text,
});

export const server = requestsOf({
  GET_FILES_LIST: list(readStoredFile),
  GET_ALL_CLASS_RECORDINGS: list(readRecording),
  GET_ALL_CATEGORIES: list(record({ categoryName: required(text), topicId: required(textOrNumber) })),
});

export const loadStoredFiles = (sort: string) => server.get('GET_FILES_LIST', { sort });

export const loadRecordings = (query: { offset: number; orderBy?: string; topicId?: Id }) =>
  server.get('GET_ALL_CLASS_RECORDINGS', query);

export const loadCategories = () => server.get('GET_ALL_CATEGORIES');

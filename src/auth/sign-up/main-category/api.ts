import { list, record, required, text, textOrNumber, type ValueOf } from '@/services/network/fields';
import type { RequestParams } from '@/services/network/query';
import { RequestError } from '@/services/network/RequestError';
import { replyWith } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';
import { readQuestionSet } from '../../category-questions/api';

export type Enrollment = Awaited<ReturnType<typeof loadEnrollment>>;
export type EnrollmentErrors = ValueOf<typeof readErrors>;

/** Each is "yes" when that part was refused. */
const readErrors = record({ languageError: text, addressError: text, educationError: text });

export const server = requestsOf({
  ENROLLMENT_TOPIC_DETAILS: record({
    providerType: text,
    topicAttributeList: list(readQuestionSet),
    degreeTypes: list(record({ label: required(text), value: required(textOrNumber) })),
    locality: text,
    cityId: textOrNumber,
    topicId: textOrNumber,
    googleAddressId: textOrNumber,
  }),
  SAVE_ENROLL_DETAILS: replyWith({ nextStep: text, errors: readErrors }),
});

export async function loadEnrollment() {
  const reply = await server.get('ENROLLMENT_TOPIC_DETAILS');
  const [topicQuestions] = reply.topicAttributeList ?? [];
  if (!topicQuestions) throw new RequestError('unusable', 'The reply has no questions');
  return { ...reply, topicQuestions };
}

export const saveEnrollmentData = (details: RequestParams) => server.get('SAVE_ENROLL_DETAILS', details);

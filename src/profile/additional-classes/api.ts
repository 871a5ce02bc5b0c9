import { loadUnansweredCategories, saveCategoryAnswers, type TopicAnswers } from '@/auth';
import { doneIfAccepted, doneUnlessRefused } from '@/services/network/changes';
import { flag, list, record, required, text, textOrNumber } from '@/services/network/fields';
import { Refusal, RequestError } from '@/services/network/RequestError';
import { errorText, refused, serverReply } from '@/services/network/readReply';
import { anyAnswer, requestsOf } from '@/services/network/replies';
import { type ClassOption, titledFirst } from './classChoice';

export const server = requestsOf({
  ADDITIONAL_CLASSES: record({
    resultList: list(record({ topicId: required(textOrNumber), topicName: text, experience: text })),
    noAdditionalClasses: flag,
  }),
  NO_ADDITIONAL_CLASSES_TO_TEACH: serverReply,
  SUGGESTED_TOPIC_LIST: record({
    suggestedTopicsList: list(record({ id: required(textOrNumber), name: required(text) })),
  }),
  SAVE_NEW_CATEGORY: anyAnswer,
});

export const loadTaughtClasses = () => server.get('ADDITIONAL_CLASSES');

export const declareNoOtherClasses = async () =>
  doneIfAccepted(await server.get('NO_ADDITIONAL_CLASSES_TO_TEACH'));

export const loadSuggestedClasses = async () =>
  (await server.get('SUGGESTED_TOPIC_LIST')).suggestedTopicsList ?? [];

export async function addClasses(chosen: ClassOption[]) {
  const selectedTopicId = chosen.map(({ id }) => id).join(',');
  return doneUnlessRefused(await server.post('SAVE_NEW_CATEGORY', undefined, { query: { selectedTopicId } }));
}

/** Of each class that was added, beginning with the titled one. Empty when the server has nothing left to ask. */
export async function loadQuestions(title: string | undefined) {
  const reply = await loadUnansweredCategories();
  if (refused(reply)) return [];
  const { topicAttributeList: sets = [] } = reply;
  if (sets.length === 0) throw new RequestError('unusable', 'The reply holds no category');
  return titledFirst(sets, title);
}

export async function saveAnswers(answers: TopicAnswers) {
  const reply = await saveCategoryAnswers(answers);
  if (!reply.currentDisplayBlock) throw new Refusal(errorText(reply));
}

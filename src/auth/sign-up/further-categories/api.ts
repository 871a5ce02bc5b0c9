import { list, number, record, required, text, type ValueOf } from '@/services/network/fields';
import { requestsOf } from '@/services/network/replies';
import { readStepReply } from '../../onboarding/api';

export type Category = ValueOf<typeof readCategory>;

const readCategory = record({ id: required(number), name: required(text) });

export const server = requestsOf({
  FETCH_MORE_CATEGORIES: record({
    topicId: required(number),
    topicName: required(text),
    topicSearchList: list(readCategory),
  }),
  FETCH_RELATED_TOPIC: list(readCategory),
  SEARCH_TOPIC_TO_ADD: list(readCategory),
  SAVE_ADDITIONAL_CATEGORIES: readStepReply,
});

export async function loadMoreCategories() {
  const { topicId, topicName, topicSearchList = [] } = await server.get('FETCH_MORE_CATEGORIES');
  return { main: { id: topicId, name: topicName }, firstSuggestions: topicSearchList };
}

/** Without a text, those related to the last chosen. The two endpoints take `hideList` in different forms. */
export function loadSuggestions(q: string, chosen: Category[]) {
  const ids = chosen.map(({ id }) => id);
  const selectedTopicId = ids.at(-1);
  return q === ''
    ? server.get('FETCH_RELATED_TOPIC', { hideList: ids, selectedTopicId })
    : server.get('SEARCH_TOPIC_TO_ADD', {
        hideList: ids.join(','),
        q,
        selectedTopicId,
        callFrom: 'newEditFlow',
      });
}

export function saveCategories(chosen: Category[]) {
  const selectedTopicId = chosen.map(({ id }) => id).join(',');
  return server.get('SAVE_ADDITIONAL_CATEGORIES', { fromPage: 'selectMoreCategories', selectedTopicId });
}

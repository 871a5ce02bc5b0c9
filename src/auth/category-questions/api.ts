import type { Id } from '@/services/navigation/routes';
import {
  amount,
  anything,
  dictionary,
  flag,
  list,
  record,
  required,
  text,
  textOrNumber,
  type ValueOf,
} from '@/services/network/fields';
import type { RequestParams } from '@/services/network/query';
import { replyWith } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';

export type Option = ValueOf<typeof readOption>;
export type Attribute = ValueOf<typeof readAttribute>;
export type TopicQuestionSet = ValueOf<typeof readQuestionSet>;

const readOption = record({
  label: text,
  value: text,
  /** Class locations only. */
  name: text,
  checked: flag,
  disabled: flag,
  countryNamesString: text,
});

const readAttribute = record({
  name: text,
  type: text,
  formText: text,
  values: list(readOption),
  display: flag,
});

export const readQuestionSet = record({
  branchTopicId: required(textOrNumber),
  topicName: text,
  attributes: dictionary(readAttribute),
  /** From an option's value to the keys of the attributes that choosing it shows. */
  conditionalValues: dictionary(list(text)),
});

export const server = requestsOf({
  GET_MIN_MAX_PRICING: record({ feeData: record({ minPricing: amount, maxPricing: amount }) }),
  FETCH_ADDITIONAL_TOPIC_DETAILS: replyWith({ topicAttributeList: list(readQuestionSet), nextStep: text }),
  SAVE_TOPIC_DETAIL_ON_EACH_STEP: replyWith({ currentDisplayBlock: anything }),
});

export async function loadPriceRange(topicId: Id | undefined, cityId: Id | undefined, tabName: string) {
  const { feeData } = await server.get('GET_MIN_MAX_PRICING', { topicId, cityId, tabName });
  return feeData && { min: feeData.minPricing ?? 0, max: feeData.maxPricing ?? 0 };
}

export const loadUnansweredCategories = () => server.get('FETCH_ADDITIONAL_TOPIC_DETAILS');

export const saveCategoryAnswers = (answers: RequestParams) =>
  server.get('SAVE_TOPIC_DETAIL_ON_EACH_STEP', answers);

import { list, number, record, text, type ValueOf } from '@/services/network/fields';
import { requestsOf } from '@/services/network/replies';

export type AwardItem = ValueOf<typeof readAward>;

const readAward = record({
  awardLabel: text,
  awardYear: number,
  duration: text,
  awardText: text,
  downloadLink: text,
});

export const server = requestsOf({
  GET_ALL_AWARD_LIST: record({ finalAwardList: list(readAward) }),
});

export const loadAwards = async () => (await server.get('GET_ALL_AWARD_LIST')).finalAwardList ?? [];

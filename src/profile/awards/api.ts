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

const replies = { GET_ALL_AWARD_LIST: record({ finalAwardList: list(readAward) }) };

declare module '@/services/network/replies' {
  interface ReplyRows {
    awards: typeof replies;
  }
}

const server = requestsOf<'awards'>(replies);

export const loadAwards = async () => (await server.get('GET_ALL_AWARD_LIST')).finalAwardList ?? [];

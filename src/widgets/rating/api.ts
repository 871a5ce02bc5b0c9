import { ApiEndpoints } from '@/services/network/ApiEndpoints';
import { getJson } from '@/services/network/ApiUtil';
import type { ServerReply } from '@/services/network/readReply';

export type Reaction = 'bad' | 'ok' | 'good';
export type ReactionReply = ServerReply & { id?: number | string };

export const sendReaction = (reaction: Reaction) =>
  getJson<ReactionReply>(ApiEndpoints.APP_REIVIEW, { reaction });

export const sendProductFeedback = (message: string, id: ReactionReply['id']) =>
  getJson<ServerReply>(ApiEndpoints.SEND_PRODUCT_FEEDBACK, { message, id });

export const declineToRate = () => getJson<ServerReply>(ApiEndpoints.NO_THANKS);

export const remindMeLater = (forOneDay: boolean) =>
  getJson<ServerReply>(ApiEndpoints.REMIND_ME_LATER, { forOneDay });

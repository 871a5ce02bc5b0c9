import { doneIfAccepted } from '@/services/network/changes';
import { textOrNumber, type ValueOf } from '@/services/network/fields';
import { replyWith, serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';

type Reaction = 'bad' | 'ok' | 'good';
export type ReactionReply = ValueOf<typeof server.rows.APP_REIVIEW>;

export const server = requestsOf({
  APP_REIVIEW: replyWith({ id: textOrNumber }),
  SEND_PRODUCT_FEEDBACK: serverReply,
  NO_THANKS: serverReply,
  REMIND_ME_LATER: serverReply,
});

export const sendReaction = (reaction: Reaction) => server.get('APP_REIVIEW', { reaction });

export const sendProductFeedback = async (message: string, id: ReactionReply['id']) =>
  doneIfAccepted(await server.get('SEND_PRODUCT_FEEDBACK', { message, id }));

export const declineToRate = () => server.get('NO_THANKS');

export const remindMeLater = (forOneDay: boolean) => server.get('REMIND_ME_LATER', { forOneDay });

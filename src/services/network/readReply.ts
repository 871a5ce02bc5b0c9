import { decodeEntities } from '../decodeEntities';
import { anything, either, exactFlag, type Fields, list, record, text, type ValueOf } from './fields';

const words = either(text, list(text));

const commonFields = {
  success: exactFlag,
  status: anything,
  sucess: exactFlag,
  message: words,
  errMsg: text,
  errorMessage: text,
  errorsMessages: words,
  errorMsg: text,
};

/** What most replies carry beside their own fields. Endpoints differ in how they name flag and text. */
export type ServerReply = ValueOf<typeof serverReply>;

export const serverReply = record(commonFields);

/** A reply with the usual flag and error text, and these fields of its own. */
export function replyWith<Named extends Fields>(fields: Named) {
  return record<Omit<typeof commonFields, keyof Named> & Named>({ ...commonFields, ...fields });
}

type Flag = 'success' | 'status' | 'sucess';
const TEXT_FIELDS = ['message', 'errMsg', 'errorMessage', 'errorsMessages', 'errorMsg'] as const;

/** The flag is exactly true. */
export function accepted(reply: ServerReply, flag: Flag = 'success') {
  return reply[flag] === true;
}

/** The flag is exactly false; without a name, any of the three. A reply with no flag is neither. */
export function refused(reply: ServerReply, flag?: Flag) {
  return flag ? reply[flag] === false : [reply.success, reply.status, reply.sucess].includes(false);
}

/** The first text that the reply offers, as it came: draw it with `SafeHtml`. "" when there is none. */
export function errorMarkup(reply: ServerReply): string {
  const texts = TEXT_FIELDS.flatMap((field) => reply[field]);
  return texts.find((text) => typeof text === 'string' && text.trim() !== '') ?? '';
}

/** The first text that the reply offers, without tags. "" when there is none. */
export function errorText(reply: ServerReply): string {
  return errorMarkup(reply)
    .replace(/<\/?(br|p|div|li)\b[^<>]*>/gi, ' ')
    .replace(/<\/?[a-z][^<>]*>/gi, '')
    .replace(/&[#\w]+;/g, decodeEntities)
    .replace(/[ \u00a0]+/g, ' ')
    .trim();
}

import { decodeEntities } from '../decodeEntities';

/** What most replies carry beside their own fields. Endpoints differ in how they name flag and text. */
export type ServerReply = {
  success?: boolean;
  status?: unknown;
  sucess?: boolean;
  message?: string | string[];
  errMsg?: string;
  errorMessage?: string;
  errorsMessages?: string | string[];
  errorMsg?: string;
};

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
    .replace(/<\/?(br|p|div|li)\b[^>]*>/gi, ' ')
    .replace(/<\/?[a-z][^>]*>/gi, '')
    .replace(/&[#\w]+;/g, decodeEntities)
    .replace(/[ \u00a0]+/g, ' ')
    .trim();
}

import { latinDigits, plainLine } from '@/platform/common/plainText';
import { readsAsNumber } from '@/services/account/phoneCountry';
import { errorText, refused } from '@/services/network/readReply';
import type { OtpReply } from '../api';

export type IdKind = 'email' | 'phone';
export type OtpChannel = 'email' | 'sms' | 'whatsapp';
export type LoginMessage = { kind: 'positive' | 'negative'; text: string };

export type OtpState = {
  /** "Get OTP" may be offered. */
  showOtpField: boolean;
  /** The last code, while the form waits for it. */
  sent?: { channel: OtpChannel; at: number };
  /** The server refuses codes for a while. */
  showOtpRetryin30mins: boolean;
};

export const NO_OTP: OtpState = { showOtpField: true, sent: undefined, showOtpRetryin30mins: false };

export const INVALID_PHONE = 'Please enter a valid Phone Number';

const UNABLE_TO_SEND: Record<IdKind, string> = {
  email: 'Unable to send otp to above email',
  phone: 'Unable to send otp on above number',
};

/** What reads as a number is a phone number in either form. An empty id is of its form's kind. */
export function kindOfId(id: string, form: IdKind): IdKind {
  if (id === '') return form;
  return readsAsNumber(id) ? 'phone' : 'email';
}

/** The code as it was sent, though a message has it as "980 881". A password stays exactly as it was typed. */
export function secretOf(typed: string, { sent }: OtpState) {
  const code = latinDigits(plainLine(typed)).replaceAll(' ', '');
  return sent && /^\d{6}$/.test(code) ? code : typed;
}

/** Where a reply to a request for a code leaves the form, and what the provider is told. */
export function afterOtpReply(
  before: OtpState,
  kind: IdKind,
  reply: OtpReply,
  now: number,
): { otp: OtpState; message?: LoginMessage } {
  if (!refused(reply, 'success')) {
    const channel = kind === 'email' ? 'email' : reply.otpSentViaWhatsapp === true ? 'whatsapp' : 'sms';
    const text = channel === 'whatsapp' ? 'OTP sent successfully to your whatsapp' : 'OTP sent successfully';
    return {
      otp: { showOtpField: false, sent: { channel, at: now }, showOtpRetryin30mins: false },
      message: { kind: 'positive', text },
    };
  }

  const showOtpRetryin30mins = reply.showOtpRetryin30mins === true;
  // The warning block says it, without a message bar.
  if (showOtpRetryin30mins && kind === 'email') {
    return { otp: { showOtpField: false, sent: undefined, showOtpRetryin30mins } };
  }
  const text = (showOtpRetryin30mins && errorText(reply)) || UNABLE_TO_SEND[kind];
  return { otp: { ...before, showOtpRetryin30mins }, message: { kind: 'negative', text } };
}

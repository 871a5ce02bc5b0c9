import { doneUnlessRefused } from '@/services/network/changes';
import { dictionary, list, number, record, required, text, textOrNumber } from '@/services/network/fields';
import type { RequestParams } from '@/services/network/query';
import { replyWith, serverReply } from '@/services/network/readReply';
import { requestsOf } from '@/services/network/replies';

export const server = requestsOf({
  GET_ROUNDED_HOURS_DATA: record({ hours: number }),
  GET_TIMEZONE_LIST: record({
    /** By label. */
    timeZones: required(dictionary(text)),
    currentTimezone: text,
  }),
  CHANGE_TIMEZONE: serverReply,
  SAVE_BULK_CLASSES: replyWith({
    data: record({ classesTimings: list(record({ sessionId: required(textOrNumber), startTime: text })) }),
  }),
});

export const loadRoundedHours = async (span: { startTime: string; endTime: string }) =>
  (await server.post('GET_ROUNDED_HOURS_DATA', span)).hours;

export const loadTimezones = () => server.get('GET_TIMEZONE_LIST');

export const changeTimezone = async (timezone: string) =>
  doneUnlessRefused(await server.get('CHANGE_TIMEZONE', { timezone }));

export const scheduleClasses = (body: RequestParams) => server.post('SAVE_BULK_CLASSES', body);

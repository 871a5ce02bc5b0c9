import { dictionary, record, text, type ValueOf } from '@/services/network/fields';
import { requestsOf } from '@/services/network/replies';

export type ProfileSection = ValueOf<typeof readSection>;

const readSection = record({ title: text, info: text, status: text, url: text });

const replies = { PROFILE_INFO: record({ profileInfo: dictionary(readSection) }) };

declare module '@/services/network/replies' {
  interface ReplyRows {
    profileHub: typeof replies;
  }
}

const server = requestsOf<'profileHub'>(replies);

export const loadSections = async () => (await server.get('PROFILE_INFO')).profileInfo ?? {};

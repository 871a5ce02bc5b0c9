import { dictionary, record, text, type ValueOf } from '@/services/network/fields';
import { requestsOf } from '@/services/network/replies';

export type ProfileSection = ValueOf<typeof readSection>;

const readSection = record({ title: text, info: text, status: text, url: text });

export const server = requestsOf({
  PROFILE_INFO: record({ profileInfo: dictionary(readSection) }),
});

export const loadSections = async () => (await server.get('PROFILE_INFO')).profileInfo ?? {};

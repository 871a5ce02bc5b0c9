// Never run: the type check fails as soon as one of these mistakes compiles.
import type { loadMembership } from '@/services/account/api';
import type { server } from '@/services/device/api';
import { signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';

export function mistakes(device: typeof server, membership: Awaited<ReturnType<typeof loadMembership>>) {
  // @ts-expect-error: a request without a row
  void device.get('GET_USER_DETAILS');
  // @ts-expect-error: a handler without a row; this address is a web page
  handlers({ NO_THANKS: () => ({}), TERMS_LINK: () => ({}) });
  // @ts-expect-error: the reply of another endpoint, which shares `branchTopicId` with this one
  handlers({ PROVIDER_RANKING: signedIn(() => membership) });
  // @ts-expect-error: a misspelt field, deep inside
  handlers({ GET_ENQUIRY_DETAILS_LIST: signedIn(() => ({ dataList: [{ enqId: 1, isStared: true }] })) });
  // @ts-expect-error: a row without its required id
  handlers({ GET_ENQUIRY_DETAILS_LIST: signedIn(() => ({ dataList: [{ name: 'Asha' }] })) });
  // @ts-expect-error: it fits the chat's row for the endpoint, but not the enquiry page's
  handlers({ ENQUIRY_HEADER_DETAILS: () => ({ data: { phoneNumber: '98', isFree: 'yes' } }) });
}

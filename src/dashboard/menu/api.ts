import { record, text } from '@/services/network/fields';
import { requestsOf } from '@/services/network/replies';

const replies = {
  LOAD_CUSTOMER_NUMBER: record({ customercarePhoneNumber: text }),
};

declare module '@/services/network/replies' {
  interface ReplyRows {
    accountMenu: typeof replies;
  }
}

const server = requestsOf<'accountMenu'>(replies);

export const loadPhoneNumber = () => server.get('LOAD_CUSTOMER_NUMBER');

import { record, text } from '@/services/network/fields';
import { requestsOf } from '@/services/network/replies';

export const server = requestsOf({
  LOAD_CUSTOMER_NUMBER: record({ customercarePhoneNumber: text }),
});

export const loadPhoneNumber = () => server.get('LOAD_CUSTOMER_NUMBER');

import type { ChatMessage } from '../chatMessage';
import { stillMissing } from './copies';

const file = (name: string) => ({ uri: name, name, type: 'text/plain', size: 1 });
const copy = (msgId: number, itemType: 'IN' | 'OUT' = 'OUT'): ChatMessage => ({
  msgId,
  itemType,
  attachmentDetails: '{"contentName":"a.txt"}',
});

test.each([
  ['its copy has come', 1, [copy(6)], 0],
  ['that name was sent before', 1, [copy(5)], 1],
  ['the student sent that name', 1, [copy(6, 'IN')], 1],
  ['only its namesake has come', 2, [copy(6)], 1],
  ['both namesakes have come', 2, [copy(7), copy(6)], 0],
])('a file without a reply, when %s', (_, count, messages, missing) => {
  const items = Array.from({ length: count }, () => file('a.txt'));
  const failures = [{ item: file('a.txt'), refusal: '' }];
  expect(stillMissing({ items, failures, afterMessageId: 5 }, messages)).toHaveLength(missing);
});

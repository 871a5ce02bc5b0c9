import { fireEvent, render, screen } from '@testing-library/react-native';
import { openDirectLink } from '@/services/links/InAppBrowser';
import { type ChatMessage, readMessage } from '../chatMessage';
import type { MessageHost } from './MessageHost';
import { MessageItem } from './MessageItem';

jest.mock('@/services/links/InAppBrowser');

const TEXT: ChatMessage = {
  msgId: 5,
  itemType: 'OUT',
  type: 'MESSAGE',
  status: 'ACTIVE',
  messageInfo: 'Hello',
  createdDateForApp: '2027-01-31 16:30:00',
};

function draw(fields: Record<string, unknown>, host?: MessageHost) {
  const item = readMessage({ ...TEXT, ...fields }) ?? {};
  render(<MessageItem item={item} showWhatsAppMsgLink latestMessageId={5} {...host} />);
}

const file = { type: 'ATTACHMENT', attachmentDetails: '{"contentName":"R&D.pdf"}' };

test.each<[Record<string, unknown>, RegExp, RegExp]>([
  [{ deletedMessageBody: 'Deleted', type: 'ATTACHMENT' }, /Deleted/, /Hello|04:30/],
  [
    { itemType: 'IN', status: 'REJECTED', isViolated: 1, reason: 'toString' },
    /share personal information\./,
    /Hello|Whatsapp/,
  ],
  [{ status: 'REJECTED', reason: 'Email address' }, /Email address detected/, /Whatsapp/],
  [{ msgId: undefined, isMessageFailed: true }, /Failed to send\./, /04:30/],
  [{}, /Send on Whatsapp/, /Sent on/],
  [{ whatsappMsgStatus: 'READ' }, /Sent on Whatsapp/, /coins/],
  [{ msgId: 4 }, /04:30 PM/, /Whatsapp/],
  [{ ...file, size: '3.0 MB' }, /^3 MB$/, /Whatsapp/],
  [{ ...file, size: '3.05 MB' }, /^3\.05 MB$/, /Hello/],
  [{ ...file, size: '1 MB', attachmentDetails: '{' }, /04:30/, /MB/],
  [{ type: 'INSTANT_CALL', callDetails: '{"callReceived":"LATER"}' }, /04:30/, /call/i],
  [{ type: 'CALL', dailStatus: 'ANSWERED', dialCallDuration: '3600' }, /^60:00$/, /Hello/],
  [{ type: 'CALL', dailStatus: 'ANSWERED', createdDateForApp: 'soon' }, /^0:00$/, /NaN|Invalid/],
  [{ type: 'PAYMENT_LINK', currencyCode: {}, amount: null }, /Pay Fees/, /object|null|undefined/],
])('%j is drawn', (fields, shown, absent) => {
  draw(fields);
  expect(screen.getByText(shown)).toBeTruthy();
  expect(screen.queryByText(absent)).toBeNull();
});

test.each([
  [{}, 'You, 04:30 PM'],
  [{ itemType: 'IN', name: 'Asha' }, 'Asha, 04:30 PM'],
])('a screen reader hears who wrote %j', (fields, label) => {
  draw(fields);
  expect(screen.getByLabelText(label)).toBeTruthy();
});

test.each([
  { itemType: 'IN', status: 'PENDING' },
  { itemType: 'SYSTEM' },
  { type: 'REPORTED' },
  { itemType: 'OTHER' },
])('%j is not drawn', (fields) => {
  draw(fields);
  expect(screen.toJSON()).toBeNull();
});

test.each([
  ['IN', 'MESSAGE', 'https://example.com/a', [['open', 'https://example.com/a']]],
  ['IN', 'MESSAGE', 'javascript:go("https://example.com")', []],
  ['IN', 'MESSAGE', '/page?next=http', []],
  ['IN', 'MESSAGE', 'tel:080?msgId=12&index=0', [['call', '?msgId=12&index=0']]],
  ['OUT', 'MESSAGE', 'https://example.com?msgId=12', [['explain']]],
  ['IN', 'VIRTUAL_CALL', 'tel:080', [['call', '98450']]],
])('a press on a link in an %s %s to %s', (itemType, type, target, expected) => {
  const done: unknown[] = [];
  jest.mocked(openDirectLink).mockImplementation(async (address) => done.push(['open', address]) > 0);
  draw(
    { itemType, type, messageInfo: `<a href='${target}'>here</a>`, detectedNumber: '98450' },
    {
      doGetVirtualCall: (link) => done.push(['call', link]),
      showVirtualCallConvertedPopup: () => done.push(['explain']),
    },
  );
  fireEvent.press(screen.getByText('here'));
  expect(done).toEqual(expected);
});

test.each([
  [{}, ['Delete for Me', 'Delete for Everyone', ' Copy', 'Cancel']],
  [{ isMessageFailed: true }, ['Delete', ' Copy', 'Cancel']],
  [{ isSending: true }, ['Delete for Me', ' Copy', 'Cancel']],
  [{ itemType: 'IN', type: 'CALL' }, ['Delete for Me', 'Cancel']],
])('the menu of %j', (fields, labels) => {
  draw(fields);
  fireEvent(screen.getByText('Hello'), 'longPress');
  expect(screen.getAllByRole('menuitem').map((option) => option.props.accessibilityLabel)).toEqual(labels);
});

import { signIn } from '@test/fakeServer';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { phone } from '@/platform/pretend/phone';
import { EnquiryHeaderCard } from './EnquiryHeaderCard';

const data = { enqId: 1, enquiryStatus: 'CONTACTED', phoneNumber: '9845000001' };

test('an administrator who acts as the provider never reaches WhatsApp', async () => {
  await signIn(1, { role: 'ADMIN' });
  await signIn(7);
  const reply = { data, whatsAppLink: 'whatsapp://send?phone=919845000001' };
  render(<EnquiryHeaderCard reply={reply} enquiryType="CONTACTED" reportIssue={jest.fn()} />);

  fireEvent.press(screen.getByText('WhatsApp'));
  expect(await screen.findByText(/when logged-in as Admin/)).toBeTruthy();
  expect(phone.log()).not.toContainEqual(expect.objectContaining({ action: 'opened link' }));
});

test("a hired student's card shows the hired record, dials its number and has no star", async () => {
  const hired = { ...data, enquiryStatus: 'HIRED', category: 'Violin', isBrivoloLive: true };
  render(<EnquiryHeaderCard reply={{ data: hired }} enquiryType="HIRED" reportIssue={jest.fn()} />);

  expect(screen.getByText('Violin')).toBeTruthy();
  expect(screen.queryByLabelText('Star')).toBeNull();
  await act(async () => fireEvent.press(screen.getByText('9845000001')));
  expect(phone.log().at(-1)).toMatchObject({ action: 'dialled', subject: '9845000001' });
});

import { fakeServer, settled } from '@test/fakeServer';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { dismissSnackBar } from '@/services/snackBar';
import { ReminderRow } from './ReminderRow';

const server = fakeServer();
afterEach(() => dismissSnackBar());

test.each([
  ['refused', { success: false }, 200],
  ['failed', {}, 500],
])('a %s change puts the switch back', async (_outcome, reply, status) => {
  const onChange = jest.fn();
  render(
    <ReminderRow
      request={{ paymentType: 'FULL', instalmentlist: [{ id: 5 }] }}
      isOn={false}
      onChange={onChange}
    />,
  );
  fireEvent.press(screen.getByRole('switch'));
  expect(screen.getByText('On')).toBeTruthy();

  const request = await server.request();
  expect(request.body).toMatchObject({ instalmentId: 5, sendReminderMail: true });
  await act(async () => {
    request.answer(reply, status);
    await settled();
  });
  expect(await screen.findByText('Off')).toBeTruthy();
  expect(onChange).not.toHaveBeenCalled();
});

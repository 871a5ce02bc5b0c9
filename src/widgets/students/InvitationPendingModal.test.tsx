import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { InvitationPendingModal } from './InvitationPendingModal';

const doubleTap = (text: string) =>
  act(async () => {
    const control = screen.getByText(text);
    fireEvent.press(control);
    fireEvent.press(control);
  });

test('an invitation counts as sent only when the host says so', async () => {
  const host = { isVisible: true, toggleVisibilty: jest.fn(), resendInvite: jest.fn() };
  render(<InvitationPendingModal {...host} isfromRequestPaymentPopup isfromScheduleClassPopup />);
  expect(screen.getByText(/before requesting the payment/)).toBeTruthy();
  await doubleTap('Resend Invitation');
  expect(host.resendInvite).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Invitation Sent')).toBeNull();

  screen.rerender(<InvitationPendingModal {...host} invitationStatus="SENT" />);
  await doubleTap('Invitation Sent');
  expect(host.resendInvite).toHaveBeenCalledTimes(2);
});

import { fireEvent, render, screen } from '@testing-library/react-native';
import { SECURE_PAY_FAQ } from './questions';
import { SecurePayHowItWorks } from './SecurePayHowItWorks';

test('at most one answer is open', () => {
  render(<SecurePayHowItWorks />);
  const openAfter = (place: number) => {
    fireEvent.press(screen.getByText(SECURE_PAY_FAQ[place]?.ques ?? ''));
    return SECURE_PAY_FAQ.flatMap(({ ans }, at) => (screen.queryByText(ans) ? at : []));
  };
  expect([2, 4, 4].map(openAfter)).toEqual([[2], [4], []]);
});

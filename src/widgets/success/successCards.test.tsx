import { render, screen } from '@testing-library/react-native';
import { ReferSuccessCard } from './ReferSuccessCard';
import { paymentTitle, reviewCount } from './successTexts';
import { TutorSuccessCard } from './TutorSuccessCard';

jest.useFakeTimers({ now: new Date('2025-03-05T12:00:00Z') });

test.each([
  ['Class 10 Mathematics', true, 'Class 10 Mathematics'],
  ['Class 10 Mathematics!', true, 'Class 10 Mathematics...'],
  ['Class 10 Mathematics!', false, 'Class 10 Mathematics!'],
])('"%s", shortened: %s', (title, isLimited, shown) => {
  expect(paymentTitle({ studentName: 'Diya', title }, isLimited)).toBe(`Diya paid for ${shown}`);
});

test('reviews are plural from two', () => {
  expect([undefined, 1, 2].map(reviewCount)).toEqual(['0 review', '1 review', '2 reviews']);
});

test('the full form has the badges, the compact form the link', () => {
  const data = { date: '2025-03-05T09:00:00Z', partnershipTier: 'ASSURED', isCertified: 1 };
  const texts = () =>
    screen.getAllByText(/ago|Tutor|Certified|Payment|more/).map(({ children }) => children[0]);
  render(<TutorSuccessCard data={data} />);
  expect(texts()).toEqual(['3 hours ago', 'Top Tutor', 'Certified']);
  render(<TutorSuccessCard data={data} onDashboard />);
  expect(texts()).toEqual(['3 hours ago', 'Student Payment', 'View more']);
});

test('a missing entry and an unreadable date leave no trace', () => {
  render(
    <>
      <ReferSuccessCard referralMaxAmount={1000} />
      <TutorSuccessCard data={{ date: 'soon' }} />
    </>,
  );
  expect(screen.getByText('Earn up to ₹1000 for each Student you refer!')).toBeTruthy();
  expect(screen.queryByText(/undefined|NaN|Invalid/)).toBeNull();
});

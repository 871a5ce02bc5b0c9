import { fakeServer, settled } from '@test/fakeServer';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { phone } from '@/platform/pretend/phone';
import { dismissSnackBar } from '@/services/snackBar';
import { decideCall } from './decideCall';
import { VirtualCallPopup, type VirtualCallPopupProps } from './VirtualCallPopup';

const server = fakeServer();
afterEach(() => act(() => dismissSnackBar()));

test.each([
  ['dial', ['9845012345', '+91 98450-12345', 9845012345]],
  ['maskedNumber', ['', null, undefined, 'Virtual Call', '98XXXXXX45', 'Not Available', '*#06#']],
  ['hidden', ['Hidden', 'Phone Number Hidden']],
  ['notAllowed', ['Calls not allowed']],
])('"%s" is decided for %j', (decision, phones) => {
  expect(phones.map(decideCall)).toEqual(phones.map(() => decision));
});

const [blocked, actual, international] = [
  { isAccountTemporarilyBlocked: true },
  { showActualNumber: true, actualNumber: '9845012345' },
  { isInternationalContactNumber: true },
];

test.each<[VirtualCallPopupProps, RegExp, RegExp]>([
  [{ ...international, ...actual }, /and setup a demo class\.$/, /9845012345|recorded/],
  [{ ...international, isStudent: true, newEquiryPage: true }, /will be recorded/, /demo class|-Or-/],
  [{ ...actual, ...blocked, showDataCall: true }, /9845012345/, /suspicious|Mobile Data/],
  [blocked, /blocked all calls/, /08047/],
  [{ ...blocked, newEquiryPage: true }, /08047/, /suspicious|Calling multiple times/],
  [{ coinsForCallConnect: 10 }, /^10 coins required/, /Schedule a Demo/],
  [
    { coinsForCallConnect: 0, showIHaveCalledOption: true },
    /^Schedule a Demo/,
    /coins required|Report an issue/,
  ],
  [{ virtualNumber: '' }, /Error displaying number/, /08047/],
])('the popup for %j', (props, shown, absent) => {
  render(<VirtualCallPopup virtualNumber="08047" {...props} />);
  expect(screen.getByText(shown)).toBeTruthy();
  expect(screen.queryByText(absent)).toBeNull();
});

test.each([false, true])(
  'a PIN is dialled after the number, which cannot be exchanged (inline: %s)',
  (inline) => {
    phone.reset();
    render(<VirtualCallPopup virtualNumber="08047" pin="321" newEquiryPage={inline} />);
    fireEvent.press(screen.getByText('08047'));
    expect(phone.log()).toMatchObject([{ action: 'dialled', subject: '08047,321' }]);
    expect(screen.queryByLabelText('Get another number')).toBeNull();
  },
);

test('the number returns when getting another one fails', async () => {
  render(<VirtualCallPopup virtualNumber="08047" callMember={42} enquiryId={5} />);
  fireEvent.press(screen.getByLabelText('Get another number'));
  const request = await server.request();
  expect(request.url).toMatch(/\?callMember=42&enquiryId=5&refresh=true$/);
  await act(() => Promise.resolve(request.lose()).then(settled));
  expect(screen.getByText('08047')).toBeTruthy();
});

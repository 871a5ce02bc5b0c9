import { fakeServer, settled, signIn } from '@test/fakeServer';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ApiEndpoints } from '@/services/network/ApiEndpoints';
import { NO_ANSWER } from '@/services/network/RequestError';
import { currentSnackBar, dismissSnackBar, SOMETHING_WENT_WRONG } from '@/services/snackBar';
import { CountryCodeWithPhoneNumber } from './CountryCodeWithPhoneNumber';
import { EditEmailAddress } from './EditEmailAddress';

const server = fakeServer();
const user = { userid: 7, contactId: 70, countryId: 99, firstName: 'Asha' };
const updateUser = jest.fn();
const changes = () => server.requests.filter(({ url }) => url.includes('memberId=7'));
const modalField = () => screen.queryByPlaceholderText(/Enter your/);
const settle = (action?: () => void) =>
  act(async () => {
    action?.();
    await settled();
  });

async function save(text: string) {
  if (!modalField()) fireEvent.press(screen.getByText('Edit'));
  fireEvent.changeText(screen.getByPlaceholderText(/Enter your/), text);
  fireEvent.press(screen.getByText('Save'));
  await settle();
}

// Requests that a test leaves unanswered must not keep their timeouts running.
jest.useFakeTimers();

beforeEach(async () => {
  updateUser.mockClear();
  await signIn(7, { user });
});
afterEach(() => act(dismissSnackBar));

describe('changing the phone number', () => {
  beforeEach(() => {
    render(
      <CountryCodeWithPhoneNumber
        isValid
        withEditOption
        phoneNumber="9000000000"
        countryCode={99}
        updateUser={updateUser}
      />,
    );
  });

  test('a malformed number is not sent; leaving drops the text and its error', async () => {
    for (const number of ['0987654321', '987654321', '98765 432101']) await save(number);
    expect(changes()).toEqual([]);
    expect(screen.getByText('Please enter a valid Mobile Number')).toBeOnTheScreen();

    fireEvent.press(screen.getByLabelText('Back'));
    fireEvent.press(screen.getByText('Edit'));
    expect(modalField()).toHaveDisplayValue('9000000000');
    expect(screen.queryByText('Please enter a valid Mobile Number')).toBeNull();
  });

  test('two presses send once; the host gets the record with the new number and country', async () => {
    await save('+91 98765 43210');
    await save('9876543210');
    expect(changes().map(({ url }) => url)).toEqual([
      `${ApiEndpoints.UPDATE_PHONE_NUMBER}?id=70&phoneNumber=9876543210&countryId=99&memberId=7`,
    ]);

    await settle(() =>
      changes()[0]?.answer({ newPhoneNumber: '9876543210', countryId: '224', duplicateNumber: true }),
    );
    expect(updateUser.mock.calls).toEqual([[{ ...user, mobileNumber: '9876543210', countryId: 224 }]]);
    expect(modalField()).toBeNull();
    expect(screen.getByDisplayValue('9876543210')).toBeOnTheScreen();
  });

  test.each([
    [{ duplicateNumber: true }, 'This number is already in use. Please enter another number.'],
    [{ validatePhoneErrorMessage: '<b>Not</b> a mobile' }, 'Not a mobile'],
    [{}, SOMETHING_WENT_WRONG],
    [undefined, NO_ANSWER],
  ])('after %j the text stays and can be sent again', async (reply, message) => {
    await save('9876543210');
    await settle(() => (reply ? changes()[0]?.answer(reply) : changes()[0]?.lose()));
    expect(currentSnackBar()?.text).toBe(message);
    expect(modalField()).toHaveDisplayValue('9876543210');
    expect(updateUser).not.toHaveBeenCalled();
    await save('9876543211');
    expect(changes()).toHaveLength(2);
  });
});

test('the entry field reports under both names, and its country once the list is there', async () => {
  const host = { changeText: jest.fn(), addCountryId: jest.fn(), addInputRefs: jest.fn() };
  const field = (countryCode: number) => (
    <CountryCodeWithPhoneNumber
      isValid
      placeholder="Number"
      phoneRefName="MOBILE"
      countryCode={countryCode}
      {...host}
    />
  );
  render(field(99));
  fireEvent.changeText(screen.getByLabelText('Number'), '98');
  screen.rerender(field(224));
  await settle();
  await settle(() =>
    server.requests.find(({ url }) => url.startsWith(ApiEndpoints.GET_COUNTRY_CODE_LIST))?.answer(),
  );
  expect(host.changeText.mock.calls).toEqual([
    ['phoneNumber', '98'],
    ['MOBILE', '98'],
  ]);
  expect(host.addCountryId.mock.calls).toEqual([[224]]);
  expect(host.addInputRefs.mock.calls).toEqual([
    [expect.objectContaining({ validation: 'phone' }), 'MOBILE'],
  ]);
});

test.each([
  [{ success: true }, 'Email Address is updated successfully', [[{ ...user, email: 'a+b@c.example' }]]],
  [{ success: false, errorMessage: 'Taken' }, 'Taken', []],
  [{}, SOMETHING_WENT_WRONG, []],
])('an e-mail change, encoded once, answered with %j', async (reply, message, updates) => {
  render(<EditEmailAddress isValid withEditOption emailAddress="old@c.example" updateUser={updateUser} />);
  await save('a+b@c.example');
  expect(changes()[0]?.url).toContain('?id=70&newEmail=a%2Bb%40c.example&countryId=99&');
  await settle(() => changes()[0]?.answer(reply));
  expect(currentSnackBar()?.text).toBe(message);
  expect(updateUser.mock.calls).toEqual(updates);
});

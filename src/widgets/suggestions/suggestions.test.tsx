import { fakeServer, settled } from '@test/fakeServer';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { FieldHandle } from '../inputs/useFieldHandle';
import { CategoryAutoComplete, LocalityAutoComplete } from './autoCompletes';
import { GoogleLocalityAutoComplete, isTooCoarse } from './GoogleLocalityAutoComplete';

const server = fakeServer();
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const field = () => screen.getByLabelText('Field');
const settle = (action: () => void) =>
  act(async () => {
    action();
    await settled();
  });
const type = (text: string) => settle(() => fireEvent.changeText(field(), text));
const pick = (name: string) => settle(() => fireEvent.press(screen.getByRole('option', { name })));
const answer = (reply: unknown) => settle(() => server.requests.at(-1)?.answer(reply));
const wait = (milliseconds: number) => settle(() => jest.advanceTimersByTime(milliseconds));

test.each([
  [
    { prefixToShow: true, searchName: 'Physics', postFixName: 'Class 12' },
    'Physics in Class 12',
    'Physics in Class 12',
  ],
  [{ prefixToShow: 'true', searchName: 'Physics', postFixName: 'Class 12' }, 'Class 12', 'Class 12'],
  [{ postFixName: 'R&amp;D' }, 'R&D', 'R&amp;D'],
])('the category %j is shown as %s', async (category, shown, reported) => {
  const told: unknown[] = [];
  const tell = (...values: unknown[]) => told.push(values);
  render(<CategoryAutoComplete isValid placeholder="Field" setUniqueId={tell} changeText={tell} />);
  await type('x');
  await answer({ outPut: [{ uniqueId: 'id', ...category }] });
  await pick(shown);
  expect(told).toEqual([['id'], ['catName', reported]]);
  expect(field()).toHaveDisplayValue(shown);
  expect(screen.queryByRole('option')).toBeNull();
});

test('broken entries of a reply are passed over', async () => {
  render(<CategoryAutoComplete isValid placeholder="Field" setUniqueId={jest.fn()} changeText={jest.fn()} />);
  await type('x');
  await answer({ outPut: [null, { postFixName: null }, { prefixToShow: true, postFixName: 12 }] });
  expect(screen.getByRole('option')).toHaveTextContent('12');
});

test('localities have no empty row, outlast a failed lookup, and close when the field is left', async () => {
  render(<LocalityAutoComplete isValid placeholder="Field" value={{ item: '5600' }} />);
  expect(field()).toHaveDisplayValue('5600');
  await type('56003');
  await answer({ pincode: '560034, Koramangala\n560038, Indiranagar\n' });
  await type('560034');
  await settle(() => server.requests.at(-1)?.lose());
  await type('5600345');
  await answer({});
  expect(screen.getAllByRole('option')).toHaveLength(2);

  fireEvent(field(), 'blur');
  await wait(1000);
  expect(screen.queryByRole('option')).toBeNull();
});

test('the list comes back with the focus to typed words, but not to a pick', async () => {
  render(<LocalityAutoComplete isValid placeholder="Field" />);
  const leaveAndReturn = async () => {
    fireEvent(field(), 'blur');
    await wait(1000);
    await settle(() => fireEvent(field(), 'focus'));
  };
  await type('Kora');
  await answer({ pincode: '560034, Koramangala' });
  await leaveAndReturn();
  await pick('560034, Koramangala');
  await leaveAndReturn();
  expect(screen.queryByRole('option')).toBeNull();
});

test('a lookup without an answer says so, and coming back to the field repeats it', async () => {
  render(<LocalityAutoComplete isValid placeholder="Field" />);
  await type('5600');
  await settle(() => server.requests.at(-1)?.lose());
  expect(screen.getByText(/^The suggestions could not be loaded/)).toBeOnTheScreen();
  fireEvent(field(), 'blur');
  await wait(1000);
  await settle(() => fireEvent(field(), 'focus'));
  await answer({ pincode: '560034, Koramangala' });
  expect(screen.getByRole('option')).toBeOnTheScreen();
  expect(screen.queryByText(/could not be loaded/)).toBeNull();
});

const place = (address: string, ...types: string[]) => ({
  formatted_address: address,
  address_components: types.map((type) => ({ types: [type] })),
});

test.each([
  [['locality', 'country'], true],
  [['administrative_area_level_1'], true],
  [['locality', 'postal_code'], false],
  [['route', 'locality'], false],
])('a place of %j is too coarse: %s', (types, expected) => {
  expect(isTooCoarse(place('', ...types))).toBe(expected);
});

describe('the place search', () => {
  const setAddress = jest.fn();
  const COARSE = 'Please enter your exact street or location name.';
  let handle: FieldHandle | null;

  async function choose(name: string) {
    await type(name);
    await wait(300);
    await answer({ predictions: [{ description: name, place_id: name }] });
    await pick(name);
  }

  beforeEach(() => {
    setAddress.mockClear();
    render(
      <GoogleLocalityAutoComplete
        isValid
        placeholder="Field"
        setAddress={setAddress}
        changeText={jest.fn()}
        addGoogleLocalityRef={(field) => {
          handle = field;
        }}
      />,
    );
  });

  test("asks only for a text that stood still, and without the session's headers", async () => {
    await type('ba');
    await wait(100);
    await type('b&k');
    await wait(300);
    await type('');
    await wait(300);
    expect(
      server.requests.map(({ url, headers }) => [new URL(url).searchParams.get('input'), headers]),
    ).toEqual([['b&k', {}]]);
  });

  test('drops an error that was set while the details of the street were under way', async () => {
    await choose('Baker');
    await settle(() => handle?.setError('Please enter your street.', false));
    await answer({ result: place('48 Baker Street', 'route') });
    expect(screen.queryByText('Please enter your street.')).toBeNull();
  });

  test('reports a whole city too, but marks it and keeps the last street', async () => {
    await choose('Baker');
    await answer({ result: place('48 Baker Street', 'route') });
    await wait(2000);
    expect(field().props.selection).toEqual({ start: 0, end: 0 });

    await choose('London');
    await answer({ result: place('London, UK', 'locality') });
    expect(setAddress.mock.calls.map(([address]) => address)).toEqual(['48 Baker Street', 'London, UK']);
    expect(screen.getByText(COARSE)).toBeOnTheScreen();
    expect(screen.getByText('48 Baker Street')).toBeOnTheScreen();

    fireEvent(field(), 'selectionChange');
    expect(screen.queryByText(COARSE)).toBeNull();
    await type('');
    expect(screen.queryByText('Selected Location')).toBeNull();
  });

  test('drops details without an address, and those of a place that was typed over', async () => {
    await choose('Nowhere');
    await answer({ result: { formatted_address: 'Nowhere' } });
    await choose('Baker');
    await type('Oxford');
    await answer({ result: place('48 Baker Street', 'route') });
    expect(setAddress).not.toHaveBeenCalled();
  });
});

import { fakeServer, settled, signIn } from '@test/fakeServer';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { noteTouch } from '@/platform/common/touches';
import { askForStoreReview } from '@/platform/outside/storeUpdate';
import { AnalyticsLogger } from '@/services/AnalyticsLogger';
import { NavigationService } from '@/services/navigation/NavigationService';
import { ApiEndpoints } from '@/services/network/ApiEndpoints';
import { AppRaterModal } from './AppRaterModal';

jest.mock('@/platform/outside/storeUpdate', () => ({ askForStoreReview: jest.fn(async () => undefined) }));
jest.useFakeTimers();

const server = fakeServer();
const logEvent = jest.spyOn(AnalyticsLogger, 'logEvent').mockImplementation();
// The page under the card.
jest.spyOn(NavigationService, 'openScreens').mockReturnValue([{ name: 'Dashboard', key: '' }]);

function Host() {
  const [isDue, setDue] = useState(true);
  return isDue ? <AppRaterModal isInFront hide={() => setDue(false)} /> : null;
}
const step = (action: () => unknown) =>
  act(async () => {
    action();
    await settled();
  });
let time = 0;
function doubleTap(name: string) {
  const button = screen.getByRole('button', { name });
  const place = { pageX: 100, pageY: 300 };
  time += 1000;
  return step(() => {
    for (const after of [0, 120]) {
      noteTouch({ ...place, time: time + after });
      fireEvent.press(button, { nativeEvent: place });
    }
  });
}
const field = () => screen.getByLabelText('Your feedback');
const sent = () => server.requests.map(({ url }) => url);
const events = () => logEvent.mock.calls.map(([name, params]) => `${name} ${params?.count}`);

beforeEach(async () => {
  await signIn();
  logEvent.mockClear();
  render(<Host />);
  await settled();
});

test('"Good" closes the card, asks the store, and puts the next question off', async () => {
  await doubleTap('Good');
  expect(screen.queryByText('Good')).toBeNull();
  expect(askForStoreReview).toHaveBeenCalledTimes(1);

  await step(() => jest.advanceTimersByTime(1000));
  expect(sent()).toEqual([
    `${ApiEndpoints.APP_REIVIEW}?reaction=good`,
    `${ApiEndpoints.REMIND_ME_LATER}?forOneDay=true`,
  ]);
  expect(events()).toEqual(['APP_RATER_SHOWN 1', 'Smile_Icon_Clicked 1']);
});

test('"Cancel" declines once, and asks for no reminder', async () => {
  await doubleTap('Bad');
  await step(() => jest.advanceTimersByTime(1000));
  await doubleTap('Cancel');
  await step(() => jest.advanceTimersByTime(1000));
  expect(sent()).toEqual([`${ApiEndpoints.APP_REIVIEW}?reaction=bad`, ApiEndpoints.NO_THANKS]);
});

test('a suggestion outlives a lost request and a refusal, and only its length goes to analytics', async () => {
  await doubleTap('Ok');
  await step(() => jest.advanceTimersByTime(1000));
  await step(() => server.requests[0]?.answer({ id: 31 }));
  fireEvent.changeText(field(), '  ');
  await doubleTap('Submit');
  expect(screen.getByText('Please enter your feedback')).toBeTruthy();

  fireEvent.changeText(field(), 'Slow ');
  await doubleTap('Submit');
  expect(sent().slice(1)).toEqual([`${ApiEndpoints.SEND_PRODUCT_FEEDBACK}?message=Slow%20&id=31`]);
  await step(() => server.requests[1]?.lose());
  expect(field().props.value).toBe('Slow ');

  await doubleTap('Submit');
  await step(() => server.requests[2]?.answer({ success: false, message: 'Tell us more' }));
  expect(screen.getByText('Tell us more')).toBeTruthy();

  await doubleTap('Submit');
  await step(() => server.requests[3]?.answer({ success: true }));
  expect(screen.getByText('Thanks for your feedback!')).toBeTruthy();
  expect(events().slice(1)).toEqual(['Okay_Icon_Clicked 1', 'Submit_Feedback 5']);
});

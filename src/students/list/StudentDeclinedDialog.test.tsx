import { fakeServer, type SeenRequest, settled, signIn } from '@test/fakeServer';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { NO_ANSWER } from '@/services/network/RequestError';
import { newsCount } from '@/services/news';
import { currentSnackBar } from '@/services/snackBar';
import { StudentDeclinedDialog } from './StudentDeclinedDialog';

jest.useFakeTimers();
const server = fakeServer();

const step = (action: () => unknown) =>
  act(async () => {
    action();
    await settled();
  });
function doubleTap(text: string) {
  const control = screen.getByText(text);
  return step(() => [fireEvent.press(control), fireEvent.press(control)]);
}

describe('asking a student who declined once more', () => {
  async function ask() {
    await signIn();
    const host = { showDeclineDialogue: jest.fn() };
    render(<StudentDeclinedDialog enquiryId={5056} {...host} />);
    await doubleTap('Click here');
    expect(server.requests.map(({ body }) => body?.enquiryId)).toEqual([5056]);
    return { ...host, request: server.requests[0] as SeenRequest };
  }

  test.each([
    [{ success: true }, 'Confirmation Request Sent', undefined],
    [{}, 'Confirmation Request Sent', undefined],
    [{ success: false, message: 'No' }, 'Click here', 'Unable to make student hired'],
    [{ success: false }, 'Click here', undefined],
  ])('after %j it shows "%s"', async (reply, text, snackBar) => {
    const { request } = await ask();
    const before = newsCount();
    await step(() => request.answer(reply));
    expect(screen.getByText(text)).toBeTruthy();
    expect(currentSnackBar()?.text).toBe(snackBar);
    if (snackBar) expect(newsCount()).toBeGreaterThan(before);
  });

  test.each([
    ['closes it', false, 1],
    ['closes nothing else once it was closed', true, 0],
  ])('a lost request is told, and %s', async (_, isClosed, toggles) => {
    const { request, showDeclineDialogue } = await ask();
    if (isClosed) screen.unmount();
    await step(request.lose);
    expect(showDeclineDialogue).toHaveBeenCalledTimes(toggles);
    expect(currentSnackBar()?.text).toBe(NO_ANSWER);
  });
});

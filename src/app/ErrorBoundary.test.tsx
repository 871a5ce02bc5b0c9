import { fireEvent, render, screen } from '@testing-library/react-native';
import { phone } from '@/platform/pretend/phone';
import { Text } from '@/widgets';
import { ErrorBoundary } from './ErrorBoundary';

let isBroken = true;

function Page() {
  if (isBroken) throw new Error('Broken page');
  return <Text>Home again</Text>;
}

test('a render error is reported, and leaves a way home', () => {
  jest.spyOn(console, 'error').mockImplementation();
  render(
    <ErrorBoundary>
      <Page />
    </ErrorBoundary>,
  );
  expect(phone.log()).toContainEqual(expect.objectContaining({ action: 'reported crash' }));

  isBroken = false;
  fireEvent.press(screen.getByRole('button', { name: 'Go to Home' }));
  expect(screen.getByText('Home again')).toBeTruthy();
});

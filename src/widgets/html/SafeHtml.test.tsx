import { fireEvent, render, screen } from '@testing-library/react-native';
import { openDirectLink } from '@/services/links/InAppBrowser';
import { Palette } from '@/theme';
import { SafeHtml } from './SafeHtml';

jest.mock('@/services/links/InAppBrowser');

const LINKS =
  '<a href="https://example.com">web</a> <a href="?msgId=7">call</a> <a href="javascript:x()">trap</a>';

test('by itself it opens web links only; a host also gets targets without a scheme', () => {
  render(<SafeHtml html={LINKS} />);
  for (const link of screen.getAllByRole('link')) fireEvent.press(link);
  expect(jest.mocked(openDirectLink).mock.calls).toEqual([['https://example.com']]);

  const onLinkPress = jest.fn();
  render(<SafeHtml html={LINKS} onLinkPress={onLinkPress} />);
  for (const link of screen.getAllByRole('link')) fireEvent.press(link);
  expect(onLinkPress.mock.calls).toEqual([['https://example.com'], ['?msgId=7']]);
});

test('a highlight marks what is seen, never a tag or an entity', () => {
  render(<SafeHtml html="<span>R&amp;D</span> CAMP" highlight="amp" />);
  expect(screen.getByText('R&D CAMP')).toBeOnTheScreen();
  expect(screen.getByText('AMP')).toHaveStyle({ color: Palette.highlight });
});

import { render } from '@testing-library/react-native';
import { lastMessageOf } from '@/enquiry-detail/header/headerRules';
import { PromoBanner } from '@/membership/shared/PromoBanner';
import { withBareCallLinks, withOnlyCallLinks } from '@/messaging/bubble/messageRules';
import { decideCall } from '@/messaging/calls/decideCall';
import { DateUtils } from '@/services/dates/DateUtils';
import { errorText } from '@/services/network/readReply';
import { ErrorLine, plainText } from '@/widgets';

// A pattern that begins anew at every letter takes seconds here, and on a phone minutes.
const LENGTH = 100_000;
const LIMIT = 1000;

test.each<[string, (text: string) => unknown, string[]]>([
  ['the last message', (text) => lastMessageOf({ incoming_message: `a${text}b` }, true), [' ', '\n', ' \n']],
  ['call links', withBareCallLinks, ['href=?', 'href=', 'href ', 'href=?msgId']],
  ['links of a missed call', withOnlyCallLinks, ['<a ', '<a']],
  [
    'markup',
    (text) => plainText(text, { isTyped: true }),
    ['<', '<a ', '<!--', '<b>', '</b>', '<a "', '&#', ' '],
  ],
  ['a phone value', (text) => decideCall(`${text}!`), ['1', ' ', '1 ']],
  ['an error', (text) => errorText({ errorMessage: text }), ['<a', '<p ', '&a', ' ']],
  ['an error with a link', (text) => render(<ErrorLine message={text} />), ['<a', '<a>b']],
  ['a date', (text) => DateUtils.getDatefromString(`5 March${text}`), ['(', ' ', 'a', '1', ',']],
  [
    'an offer',
    (text) =>
      render(
        <PromoBanner
          promotion={{ promotionCode: 'A', textOnPricingBanner: text }}
          isApplied={false}
          onApply={() => undefined}
        />,
      ),
    ['<span', 'span<'],
  ],
])('%s of endless repetitions is read in one go', (_, read, pieces) => {
  read(''); // Loads the code.
  const slow = pieces.filter((piece) => {
    const start = performance.now();
    read(piece.repeat(LENGTH / piece.length));
    return performance.now() - start > LIMIT;
  });
  expect(slow).toEqual([]);
});

import { createHmac } from 'node:crypto';
import { settings } from '../settings';
import { generateSignature } from './videoClassToken';

test('the token is one that an independent signer makes too', () => {
  jest.useFakeTimers({ now: 1_900_000_000_600 });
  const content = [
    '{"alg":"HS256","typ":"JWT"}',
    `{"appKey":"${settings.ZOOM_ISV_APP_KEY}","iat":1899999971,"exp":1900007171,"tokenExp":1900007171}`,
  ]
    .map((part) => Buffer.from(part).toString('base64url'))
    .join('.');
  const signature = createHmac('sha256', settings.ZOOM_ISV_APP_SECRET ?? '')
    .update(content)
    .digest('base64url');
  expect(generateSignature()).toBe(`${content}.${signature}`);
});

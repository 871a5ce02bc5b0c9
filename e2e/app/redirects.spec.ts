import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { serverPaths } from '@/services/network/endpointPaths';
import { expect, test } from '../walk';

test('the session follows no redirect to another origin', async ({ page, signedInAs }) => {
  const tokensSeen: unknown[] = [];
  const stranger = createServer((request, response) => {
    if (request.method !== 'OPTIONS') tokensSeen.push(request.headers['x-auth-token']);
    response
      .writeHead(200, { 'access-control-allow-origin': '*', 'access-control-allow-headers': '*' })
      .end('{}');
  }).listen(0, '127.0.0.1');
  await once(stranger, 'listening');
  const location = `http://127.0.0.1:${(stranger.address() as AddressInfo).port}/`;
  try {
    await page.route(`**${serverPaths.GET_USER_DETAILS}*`, (route) =>
      route.fulfill({ status: 307, headers: { location, 'access-control-allow-origin': '*' } }),
    );
    await signedInAs('tutor');
    await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible();
    expect(tokensSeen).toEqual([]);
  } finally {
    stranger.close();
  }
});

import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { serverPaths, uploadServicePaths } from '@/services/network/endpointPaths';
import { pickWith, sampleFile } from '../harness/files';
import { openGallery } from '../harness/gallery';
import { expect, test as walk } from '../walk';

/** Sends a path on to another origin, which takes any header, and gives the tokens that arrive there. */
const test = walk.extend<{ redirect: (path: string) => Promise<unknown[]> }>({
  redirect: async ({ page }, provide) => {
    const tokensSeen: unknown[] = [];
    const stranger = createServer((request, response) => {
      if (request.method !== 'OPTIONS') tokensSeen.push(request.headers['x-auth-token']);
      response
        .writeHead(200, { 'access-control-allow-origin': '*', 'access-control-allow-headers': '*' })
        .end('{}');
    }).listen(0, '127.0.0.1');
    await once(stranger, 'listening');
    const location = `http://127.0.0.1:${(stranger.address() as AddressInfo).port}/`;
    await provide(async (path) => {
      await page.route(`**${path}*`, (route) =>
        route.fulfill({ status: 307, headers: { location, 'access-control-allow-origin': '*' } }),
      );
      return tokensSeen;
    });
    stranger.close();
  },
});

test('the session follows no redirect to another origin', async ({ page, signedInAs, redirect }) => {
  const tokensSeen = await redirect(serverPaths.GET_USER_DETAILS);
  await signedInAs('tutor');
  await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible();
  expect(tokensSeen).toEqual([]);
});

test('nor does an upload', async ({ page, app, signedInAs, redirect }) => {
  await signedInAs('tutor');
  await expect.poll(app.stack).toEqual(['DashboardNavigationDrawer']);
  const tokensSeen = await redirect(uploadServicePaths.FILE_UPLOAD_API);
  await openGallery(page, 'Picking and uploading');
  await pickWith(page.getByRole('button', { name: 'Documents', exact: true }), sampleFile('a.txt'));
  await page.getByRole('button', { name: 'Upload', exact: true }).click();
  await expect(page.getByText('Reported: No connection')).toBeVisible();
  expect(tokensSeen).toEqual([]);
});

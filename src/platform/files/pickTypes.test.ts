import { changePhone, changeSettings, phoneState } from '../pretend/phoneState';
import { pickFiles } from './pickers';

test('of several files only those that are too large are left out, and one alert names them', async () => {
  changeSettings({ os: 'ios' });
  const file = (name: string, size: number) => ({
    uri: `file:///${name}`,
    name,
    type: 'video/mp4',
    size: size * 2 ** 20,
  });
  changePhone({
    nextPick: [file('a.mov', 201), file('b.mov', 2), file('c.mov', 900), file('d.mov', 1)],
    alerts: [],
  });
  const picked = await pickFiles({ from: 'documents', kind: 'any', multiple: true });
  expect(picked).toMatchObject({ outcome: 'picked', files: [{ name: 'b.mov' }, { name: 'd.mov' }] });
  expect(phoneState().alerts).toMatchObject([
    { message: expect.stringMatching(/^a\.mov, c\.mov are too large/) },
  ]);
});

test.each([
  ['ios', 201, 'cancelled'],
  ['ios', 199, 'picked'],
  ['android', 201, 'picked'],
] as const)('on %s a video of %i MB is %s', async (os, size, outcome) => {
  changeSettings({ os });
  const video = { uri: 'file:///clip.mov', name: 'clip.mov', type: 'video/mp4', size: size * 2 ** 20 };
  changePhone({ nextPick: [video], alerts: [] });
  expect((await pickFiles({ from: 'gallery', kind: 'video' })).outcome).toBe(outcome);
  expect(phoneState().alerts).toHaveLength(outcome === 'cancelled' ? 1 : 0);
});

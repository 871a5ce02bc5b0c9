import { changePhone, changeSettings, phoneState } from '../pretend/phoneState';
import { pickFiles } from './pickers';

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

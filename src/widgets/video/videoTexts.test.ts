import { playTime, videoAddress } from './videoTexts';

test.each([
  ['https://m.example/a b.mp4', 'https://m.example/a%20b.mp4'],
  ['https://m.example/a%20b.mp4?sig=x%2By%3D&n=1', 'https://m.example/a%20b.mp4?sig=x%2By%3D&n=1'],
  ['https://m.example/100% sure+é.mp4', 'https://m.example/100%25%20sure+%C3%A9.mp4'],
  ['file:///cache/my intro.mp4', 'file:///cache/my%20intro.mp4'],
  [undefined, ''],
])('%s is played from "%s"', (url, address) => {
  expect(videoAddress(url)).toBe(address);
});

test('minutes are neither padded nor wrapped into hours', () => {
  expect([7.9, 135, 4503].map(playTime)).toEqual(['0:07', '2:15', '75:03']);
});

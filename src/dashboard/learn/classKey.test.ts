import { classKeyOf } from './classKey';

test.each([
  [' https://brivolo.example/live/abc?from=mail ', 'abc'],
  ['brivolo.example/live/room/abc/', 'abc'],
  ['https://brivolo.example/live/', ''],
  ['https://brivolo.example/course/live/abc', ''],
  ['https://live', ''],
])('%j has the key %j', (link, key) => {
  expect(classKeyOf(link)).toBe(key);
});

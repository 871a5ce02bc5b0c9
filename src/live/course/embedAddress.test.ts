import { embedAddress } from './embedAddress';

test.each([
  ['https://videos.example/watch?v=abc123&t=10', 'abc123'],
  ['https://videos.example/watch?list=1&vi=a-b_c#top', 'a-b_c'],
  ['https://short.videos.example/abc123?t=5', 'abc123'],
  ['https://videos.example/v/first/embed/abc123', 'abc123'],
  ['https://videos.example/user#p/u/1/abc123', 'abc123'],
  ['https://videos.example/embed/../../signin', undefined],
  ['https://videos.example/watch?v="><script>', undefined],
  ['https://videos.example/about', undefined],
])('%s plays %s', (url, id) => {
  expect(embedAddress(url)?.replace(/.*\/embed\/|\?.*/g, '')).toBe(id);
});

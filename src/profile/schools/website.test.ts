import { isWebsiteAcceptable } from './website';

test.each([
  ['', true],
  ['https://www.oak-school.com', true],
  ['https://oak.com', false],
  ['http://www.oak.com', false],
  ['https://www.oak.org', false],
  ['https://www.oak.com/', false],
  ['see https://www.oak.com', false],
])('the website "%s" is acceptable: %s', (typed, isAcceptable) => {
  expect(isWebsiteAcceptable(typed)).toBe(isAcceptable);
});

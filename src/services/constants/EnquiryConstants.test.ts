import { avatarColorOf, classLocationOf } from './EnquiryConstants';

test.each([
  ['HOME', 'COMPANY', "Student's Home"],
  ['REGULAR', 'INDIVIDUAL', "Tutor's Home"],
  ['REGULAR', 'COMPANY', 'At The Institute'],
  ['ATINSTITUTE', undefined, 'At The Institute'],
  ['ELSEWHERE', undefined, 'Online Class'],
  [undefined, undefined, 'Online Class'],
])('class location %s for provider type %s reads "%s"', (code, providerType, label) => {
  expect(classLocationOf(code, providerType).label).toBe(label);
});

test.each([
  [11, '#d4e157'],
  [24, '#f06292'],
  ['13', '#ba68c8'],
  [undefined, '#f06292'],
])('the avatar of id %p is %s', (id, colour) => {
  expect(avatarColorOf(id)).toBe(colour);
});

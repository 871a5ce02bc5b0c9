import { profileCardsOf } from './profileCards';

const open = { title: 'Title', info: 'Info', status: 'incomplete', url: 'page' };
const tutor = { sections: {}, isCompany: false, schoolNames: [] };

test('each kind of provider gets its own cards in its own order, and none for an empty section', () => {
  const sections = {
    gallery: {},
    branches: open,
    phone_number: open,
    profile_picture: open,
    brivolo_verified_badge: open,
  };
  const keys = (isCompany: boolean) =>
    profileCardsOf({ ...tutor, sections, isCompany }).map(({ key }) => key);
  expect(keys(false)).toEqual(['phone_number', 'brivolo_verified_badge', 'profile_picture', 'schools']);
  expect(keys(true)).toEqual(['profile_picture', 'brivolo_verified_badge', 'branches']);
});

test.each([
  ['address', open, { isMissing: false, target: { path: '/page' } }],
  ['tutoring_info', { ...open, url: '' }, { isMissing: true, target: undefined }],
  ['brivolo_verified_badge', open, { target: { path: '/newProvider/addIdentityDocument' } }],
  ['address', { info: 'Indian Bank Road, Indiana, India ' }, { status: 'Indian Bank Road, Indiana, Nepal' }],
  ['tutoring_info', { info: 'History of India' }, { status: 'History of India' }],
])('%s from %j', (key, section, card) => {
  const cards = profileCardsOf({ ...tutor, sections: { [key]: section }, country: 'Nepal' });
  expect(cards.find((each) => each.key === key)).toMatchObject(card);
});

test.each([
  [[], '0 schools', true],
  [['Oak'], 'Oak', false],
  [['Oak', 'Elm', 'Ash'], 'Oak +2', false],
])('the schools %j read "%s"', (schoolNames, status, isMissing) => {
  expect(profileCardsOf({ ...tutor, schoolNames })).toMatchObject([{ status, isMissing }]);
});

import { type MenuFacts, type MenuItem, MenuTree } from './MenuTree';

const tutor: MenuFacts = {
  isCompany: false,
  isTransactionTutor: false,
  memberId: '7',
  isAndroid: true,
  enableGoogleChat: false,
  phoneNumber: '08000054321',
};

function entries(facts: Partial<MenuFacts>): MenuItem[] {
  return MenuTree.getNavigationConstantsList({ ...tutor, ...facts }).flatMap((item) =>
    item.type === 'sub' ? item.sub : item,
  );
}

test.each<[string, Partial<MenuFacts>, string[], string[]]>([
  ['a company', { isCompany: true }, [], ['Classes Conducted', 'Expertise']],
  [
    'a transaction tutor',
    { isTransactionTutor: true },
    ['Reach out', 'Your Website', 'Free Master Classes', 'Partner Success', 'Student Payments'],
    ['Insights', 'Success Stories'],
  ],
  ['an iPhone', { isAndroid: false }, [], ['Advertise']],
  ['no customer-care number', { phoneNumber: '' }, [], ['Phone Support']],
  ['an administrator', { adminMemberId: '7' }, ['Search member'], []],
  ['an administrator acting as a member', { adminMemberId: '1' }, ['Switch Back'], []],
])("the menu for %s differs from an ordinary tutor's", (_who, facts, gained, lost) => {
  const usual = entries({}).map(({ label }) => label);
  const theirs = entries(facts).map(({ label }) => label);
  expect(theirs.filter((label) => !usual.includes(label))).toEqual(gained);
  expect(usual.filter((label) => !theirs.includes(label))).toEqual(lost);
});

test.each([
  [false, { link: 'ZendeskSupport', navParams: { showChatWindow: true } }],
  [true, { link: 'GoogleChatbotSupport' }],
])('with the assistant switched to %s there is one chat entry', (enableGoogleChat, target) => {
  expect(entries({ enableGoogleChat }).filter(({ label }) => label === 'Chat Support')).toMatchObject([
    target,
  ]);
});

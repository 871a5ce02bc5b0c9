import { classicBannersOf, newerBannersOf } from './bannerRules';

test.each<[Parameters<typeof classicBannersOf>, string[]]>([
  [[undefined], []],
  [[{ isNewSubscriptionForCompany: true, isPlanExpired: true, isCoinsRenewal: true }], ['planExpired']],
  [
    [{ isNewSubscriptionForCompany: true, isCoinsRenewal: true, isBuyAdCredits: true }],
    ['premium', 'coinsLow'],
  ],
  [[{ isNewSubscriptionForCompany: true, isBuyAdCredits: true }, true], ['adCredits']],
])('the All list under %j', (facts, names) => {
  expect(classicBannersOf(...facts)).toEqual(names);
});

const demosOff = { demoAvailabilityStatus: false, bars: { isCertificateRenewal: true } };

test.each<[Partial<Parameters<typeof newerBannersOf>[0]>, string[]]>([
  [{ bars: {} }, []],
  [{ MembershipType: null }, ['newerPremium']],
  [{ MembershipType: null, bars: { isNewSubscriptionForV2: false } }, []],
  [{ MembershipType: null, bars: { isPlanExpired: true } }, ['planExpired']],
  [{ ...demosOff, MembershipType: 'Starter', isTransactionTutor: true }, ['demosOff']],
  [{ ...demosOff, MembershipType: 'Starter' }, []],
  [{ ...demosOff, MembershipType: null }, ['newerPremium', 'certification']],
  [{ ...demosOff, MembershipType: null, isNewTab: false }, ['newerPremium']],
])('the newer lists under %j', (facts, names) => {
  expect(newerBannersOf({ isNewTab: true, ...facts })).toEqual(names);
});

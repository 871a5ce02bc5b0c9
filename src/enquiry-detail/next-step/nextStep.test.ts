import { contactPrice } from '../records/contactPrice';
import type { EnquiryDetail } from '../records/EnquiryDetail';
import type { EnquiryHeader } from '../records/EnquiryHeader';
import { footerOf, type NextStep, nextStepOf, wayToContact } from './nextStep';

const apply = { buttonType: 'APPLY' };
const unverified = { emailVerified: false };
const mustPay = { upgradeUrl: '/provider/makePayment' };
const startedElsewhere = { isStudentConvertedForNeed: true };
const hired = { enquiryStatus: 'HIRED' };
const autoApplied = { enquiryType: 'AUTO_APPLIED_NEED' };

test.each<[string, EnquiryDetail, EnquiryHeader, NextStep | undefined]>([
  ['an open enquiry', apply, {}, 'contact'],
  ['an unverified address, before an upgrade', { buttonType: 'UPGRADE', ...unverified }, {}, 'verifyEmail'],
  ['too few coins', { buttonType: 'BUYMORECOINS' }, {}, 'buyCoins'],
  ['the payment page, before contacting', { buttonType: 'CONTACT', ...mustPay }, {}, 'buyCoins'],
  ['a missing identity document', { buttonType: 'ID_VERIFY' }, hired, 'verifyId'],
  [
    'an upgrade, which nothing replaces',
    { buttonType: 'UPGRADE', ...startedElsewhere },
    autoApplied,
    'upgrade',
  ],
  ['an archived enquiry, which nothing replaces', apply, { isArchive: true, ...autoApplied }, 'closed'],
  ['an automatic response, before an unverified address', unverified, autoApplied, 'autoApplied'],
  ['an automatic response without any candidate', {}, autoApplied, undefined],
  ['a student who started elsewhere', { ...apply, ...startedElsewhere }, {}, 'startedClasses'],
  ['the same, hired by the detail alone', { ...apply, ...startedElsewhere, ...hired }, {}, undefined],
  ['a student who started here', startedElsewhere, hired, 'hired'],
  ['a closed enquiry', { buttonType: 'NEED_CLOSED', ...mustPay }, {}, undefined],
  ['a closed enquiry and an unverified address', { buttonType: 'NEED_CLOSED', ...unverified }, {}, 'closed'],
  [
    'the same with the payment page',
    { buttonType: 'NEED_CLOSED', ...unverified, ...mustPay },
    {},
    'verifyEmail',
  ],
  ['a wait for reviews', { buttonType: 'REVIEW' }, {}, undefined],
])('the next step for %s', (_, detail, header, step) => {
  expect(nextStepOf({ header, detail })).toBe(step);
});

test.each<[EnquiryDetail, EnquiryHeader, 'now' | 'later', string]>([
  [apply, { enquiryType: 'JOB' }, 'now', 'quote'],
  [{ buttonType: 'CONTACT' }, { enquiryType: 'JOB' }, 'now', 'msg'],
  [{ buttonType: 'CONTACT', showContactLaterButton: true }, {}, 'now', 'withoutMessage'],
  [{ buttonType: 'CONTACT', showContactLaterButton: true }, {}, 'later', 'msg'],
])('contacting with %j and %j %s goes by %s', (detail, header, when, way) => {
  expect(wayToContact({ header, detail }, when)).toBe(way);
});

test.each<[EnquiryDetail, string | undefined]>([
  [{ buttonType: 'REVIEW' }, 'reviewWait'],
  [{ buttonType: 'REVIEW', isTrialClass: true }, undefined],
  [{ buttonType: 'UPGRADE' }, undefined],
  [{ buttonType: 'CITY_MATCH' }, 'buttonMessage'],
  [{ buttonType: 'constructor' }, undefined],
  [{}, undefined],
])('the footer for %j is %s', (detail, footer) => {
  expect(footerOf(detail)).toBe(footer);
});

test.each([
  [12, 12],
  [0, 20],
  [25, 20],
  [undefined, 20],
])('with a reduced price of %s, an enquiry of 20 coins costs %s', (reducedCoins, price) => {
  expect(contactPrice({ coinsCount: 20, reducedCoins })).toBe(price);
});

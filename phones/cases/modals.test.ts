import assert from 'node:assert/strict';
import { HOME, onPhones } from '../onPhones';

onPhones('a menu is as tall as its rows, and has closed before its dialog opens', async ({ signedInAs }) => {
  const phone = await signedInAs('tutor');
  await phone.tap('Inbox options');
  await phone.see('Archive All Closed');
  await phone.settle();
  phone.unlikeBrowser().forEach(phone.complain);
  await phone.tap('Archive All Closed');
  await phone.see('Yes');
});

onPhones(
  'a swipe back closes a class form from the edge alone, and not under the form for a new student',
  async ({ signedInAs }) => {
    const phone = await signedInAs('tutor');
    await phone.open('NewClassScheduleModal', { showInviteStudentsBlock: true });
    await phone.tap(/Add a new Student/);
    await phone.see(/^Add non-Brivolo Students/);
    await phone.swipeBack();
    await phone.tap('Cancel');
    await phone.swipeBack('the middle');
    assert.equal(phone.app().stack().length, 2);
    await phone.swipeBack();
    await phone.until('home', () => phone.app().stack().length === 1);
  },
  ['ios'],
);

onPhones(
  'a swipe back does not pass over the question why the provider leaves',
  async ({ signedInAs, marketplace }) => {
    await marketplace.door('PATCH /dev/accounts/tutor', { showSkipReasonPopup: true });
    const phone = await signedInAs('tutor');
    await phone.open('BuyMoreCoinsPage');
    await phone.see(/Buy Brivolo Coins/);
    await phone.swipeBack();
    assert.ok(phone.app().stack().includes('BuyMoreCoinsPage'));
  },
  ['ios'],
);

onPhones(
  'a swipe turns the tabs, but not those under a dialog',
  async ({ signedInAs }) => {
    const phone = await signedInAs('tutor');
    await phone.tap(/^Contacted/);
    await phone.tap('Set reminder');
    await phone.swipe(/^Send Reminder/, -150);
    await phone.tap('Close');
    await phone.seeGo(/^Send Reminder/);
    await phone.swipe('Set reminder', 150);
    await phone.until('the new enquiries', async () => {
      const tab = await phone.see(/^New, /);
      return tab.props.accessibilityState.selected;
    });
  },
  ['ios'],
);

onPhones(
  "the offer of an update and the day's pop-up come one after the other",
  async ({ marketplace, start }) => {
    await marketplace.door('POST /dev/version', { latest: 999 });
    const phone = start();
    await phone.see(/A new version/);
    await phone.app().signIn(await marketplace.startSession('popups'));
    await phone.until('home', () => phone.app().stack().includes(HOME));
    await phone.settle();
    await phone.tap('Cancel');
    await phone.see(/Coins Credited|Board exams|Missing information|your experience/);
  },
  ['ios'],
);

onPhones(
  'the question that follows a web page comes once the page is gone',
  async ({ signedInAs, marketplace }) => {
    const phone = await signedInAs('gated');
    const [enquiry] = await marketplace.door<{ enqId: number }[]>('GET /dev/enquiries?account=gated');
    await phone.open('CompleteSteps', { enquiryId: enquiry?.enqId });
    await phone.tap('Learn');
    await phone.tap('Yes');
    await phone.seeGo('Yes');
  },
  ['ios'],
);

onPhones('a failure is told for a moment', async ({ marketplace, start }) => {
  const phone = start();
  await phone.tap('LOG IN');
  await phone.tap('Login with Email');
  await phone.type('Email ID', 'tutor@brivolo.example');
  await phone.type(/password/i, 'brivolo123');
  await marketplace.next('LOGIN_URL', { status: 502 });
  await phone.tap('Login');
  await phone.see(/^Oops!/);
  await phone.seeGo(/^Oops!/);
});

onPhones(
  'a double tap opens a dialog and leaves it open, or closes it and pays for nothing',
  async (bench) => {
    const { marketplace, signedInAs } = bench;
    await marketplace.patchAccount('free', { accountBalance: 10_000 });
    const phone = await signedInAs('free');
    await phone.open('OrderSummaryPage', { pricingPlanId: 112 });
    await phone.doubleTap('Remove');
    await phone.doubleTap('Yes, Remove');
    await phone.see('Add');
    assert.deepEqual(await marketplace.requests('DO_PAYMENT'), []);
  },
);

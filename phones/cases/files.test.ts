import assert from 'node:assert/strict';
import { HOME, onPhones } from '../onPhones';
import type { Phone } from '../phone';

const NAME = 'Fees 12/26 (Dec) शुल्क.pdf';

async function pickDocument(phone: Phone) {
  await phone.tap(/^Messages/);
  await phone.tap('thread');
  await phone.tap('Attach');
  await phone.tap('Document');
}

onPhones(
  'a document arrives under its own name, and its copy lasts until the next start',
  async ({ marketplace, start, signedInAs, chooseDocument, keptFiles }) => {
    const phone = await signedInAs('tutor');
    await marketplace.patchAccount('tutor', { useTarvex: false });
    chooseDocument(NAME);
    await pickDocument(phone);
    await phone.see('Preview');
    await phone.tap('Send');
    const sent = await phone.until('the file', async () => {
      const [request] = await marketplace.requests('SEND_MULTIPLE_ATTACHMENT_MESSAGE');
      return request?.files;
    });
    assert.deepEqual(sent, [
      { field: 'file1', filename: NAME.replace('/', '_'), type: 'application/pdf', size: 8 },
    ]);
    await phone.settle();

    assert.equal(keptFiles().length, 1);
    const again = start();
    await again.until('the copy to go', () => keptFiles().length === 0);
    await again.settle();
  },
);

onPhones(
  'a document for which there is no room is not half kept, and the provider is told',
  async ({ signedInAs, chooseDocument, fillDisk, keptFiles }) => {
    const phone = await signedInAs('tutor');
    chooseDocument(NAME);
    fillDisk();
    await pickDocument(phone);
    await phone.until('the alert', () =>
      phone.asked.some(({ values }) => JSON.stringify(values).includes('No room on your phone')),
    );
    assert.deepEqual(keptFiles(), []);
    await phone.settle();
  },
  ['android'],
);

onPhones(
  'a file for whose upload there is no room is not sent, and the reason is the last that is told',
  async ({ marketplace, signedInAs, chooseDocument, fillDisk }) => {
    const phone = await signedInAs('tutor');
    await marketplace.patchAccount('tutor', { useTarvex: false });
    chooseDocument(NAME);
    await pickDocument(phone);
    await phone.see('Preview');
    fillDisk();
    await phone.tap('Send');
    const alerts = () =>
      phone.asked.map(({ values }) => JSON.stringify(values)).filter((text) => /Oops|No room/.test(text));
    await phone.until('both alerts', () => alerts().length === 2);
    assert.match(alerts()[1] ?? '', /No room on your phone/);
    assert.deepEqual(await marketplace.requests('SEND_MULTIPLE_ATTACHMENT_MESSAGE'), []);
    await phone.settle();
  },
  ['android'],
);

onPhones(
  'a video that the phone still converts keeps it awake, and its chat says so, or shows it later if it was left',
  async ({ signedInAs, chooseVideo }) => {
    const phone = await signedInAs('tutor');
    chooseVideo();
    await phone.tap(/^Messages/);
    await phone.tap('thread');
    await phone.tap('Attach');
    await phone.tap('Gallery');
    await phone.see('Opening the file...');
    const isAwake = () =>
      phone.asked.findLast(({ call }) => /KeepAwake/.test(call))?.call.endsWith('.activate');
    await phone.until('the phone to be kept awake', isAwake);
    await phone.see('Preview');
    await phone.seeGo('Opening the file...');
    assert.equal(isAwake(), false);

    // The chat is left meanwhile.
    await phone.tap('Close preview');
    await phone.tap('Attach');
    await phone.tap('Gallery');
    await phone.see('Opening the file...');
    phone.app().navigate('DashboardNavigationDrawer');
    await phone.tap('thread');
    await phone.see('Preview');
    await phone.settle();
  },
  ['ios'],
);

onPhones(
  'a picture that one member chose and left is not offered to the next',
  async ({ marketplace, signedInAs, chooseVideo }) => {
    await marketplace.patchAccount('newcomer', { nextStep: 'UPLOAD_PHOTO_ENROLL' });
    const phone = await signedInAs('tutor');
    chooseVideo();
    phone.app().navigate('UploadPhotoPage');
    await phone.tap('Change Photo');
    await phone.tap('Select from Library');
    phone.app().navigate(HOME);
    await phone.app().signIn(await marketplace.startSession('newcomer'));
    await phone.see('Add Profile Picture');
    await phone.settle();
    await phone.seeGo('Your picture');
  },
  ['ios'],
);

import assert from 'node:assert/strict';
import { onPhones } from '../onPhones';

onPhones(
  'a photo is not lost when the phone closes the app behind its camera',
  async ({ marketplace, signedInAs, start, closeBehindCamera, keptFiles }) => {
    await marketplace.patchAccount('newcomer', { nextStep: 'UPLOAD_PHOTO_ENROLL' });
    const phone = await signedInAs('newcomer', 'UploadPhotoEnrollPage');
    closeBehindCamera();
    await phone.tap('Add Profile Picture');
    await phone.tap('Take Photo');
    await phone.settle();

    const again = start();
    await again.see('Save');
    await again.see('Your picture');
    assert.equal(keptFiles().length, 1);
    await again.settle();
  },
  ['android'],
);

onPhones(
  'a photo for a chat waits in that chat when the phone closes the app behind its camera',
  async ({ signedInAs, start, closeBehindCamera }) => {
    const phone = await signedInAs('tutor');
    closeBehindCamera();
    await phone.tap(/^Messages/);
    await phone.tap('thread');
    await phone.tap('Take a photo');
    // A slow camera is not there yet.
    await phone.tap('Take a photo');
    await phone.settle();

    const again = start();
    await again.tap(/^Messages/);
    await again.tap('Ishita Banerjee');
    await again.see('Type a message');
    await again.settle();
    await again.tap('Back');
    await again.tap('thread');
    await again.see('Preview');
    await again.see(/^IMG_\d+\.jpg$/);

    // A camera that is left without a photo brings no older one into another student's chat.
    await again.tap('Close preview');
    await again.tap('Back');
    closeBehindCamera('');
    await again.tap('Ishita Banerjee');
    await again.tap('Take a photo');
    await again.settle();
    const onceMore = start();
    await onceMore.tap(/^Messages/);
    await onceMore.tap('Ishita Banerjee');
    await onceMore.see(/^Your phone closed the app/);
    await onceMore.settle();
  },
  ['android'],
);

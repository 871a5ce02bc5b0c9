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

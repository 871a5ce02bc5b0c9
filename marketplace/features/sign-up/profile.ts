/*
 * Takes the summary, the photo and the identity document of a signed-in member, and reports which
 * profile parts are complete. Each save checks its input, writes to the member's profile and
 * finishes its step; a refused input changes nothing. The photo and the document can also be
 * skipped, which finishes the same step without storing anything.
 */
import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import { profileOf } from '../../tables';
import { finishStep } from './steps';

const PHOTO_TYPES = ['image/jpeg', 'image/png', 'image/gif', 'image/bmp'];
const DOCUMENT_TYPES = ['image/jpeg', 'image/png', 'application/pdf'];
/**
 * In bytes: 10,485,760. A file of exactly this size is still accepted.
 */
const LARGEST_FILE = 10 * 1024 * 1024;
const FEWEST_WORDS = 25;

/** The summary, the photo and the identity document. The profile pages send the same uploads. */
export const signUpProfile: Feature = {
  endpoints: handlers({
    FETCH_PROFILE_STATUS_STEPS: signedIn(({ world, account }) => {
      const { photo, summary, categories } = profileOf(world, account);
      // The reply carries no names, so the order tells the steps apart: photo, summary, further
      // categories. The last needs more than one category because the main one is already in the
      // list.
      const done = [photo !== null, summary !== '', categories.length > 1];
      return done.map((isDone) => ({ status: isDone ? 'complete' : 'incomplete' }));
    }),

    SAVE_DESCRIPTION: signedIn(({ world, account, params }) => {
      const summary = params.text('description');
      // Counts runs of letters, digits and underscores, so "one-to-one" makes three words. Text
      // without a match gives null, which counts as none.
      if ((summary.match(/\w+/g) ?? []).length < FEWEST_WORDS) return { success: false };
      profileOf(world, account).summary = summary;
      return finishStep(world, account, 'SUMMARY_ENROLL');
    }),

    UPLOAD_PHOTO: signedIn(({ world, account, files: [file] }) => {
      if (!file || !PHOTO_TYPES.includes(file.type) || file.content.length > LARGEST_FILE) {
        return { success: false };
      }
      // A new photo replaces the old one and is in review again, even if the old one had been
      // accepted.
      profileOf(world, account).photo = { url: world.uploads.keep(file), status: 'IN_REVIEW' };
      return finishStep(world, account, 'UPLOAD_PHOTO_ENROLL');
    }),

    UPLOAD_ID_DOCUMENT: signedIn(({ world, account, params, files: [file] }) => {
      const [idType, idNumber] = [params.text('idType'), params.text('idNumber')];
      // The type and the number are checked before the file, so a request that lacks both is told
      // about the text fields first.
      if (!idType || !idNumber) return { success: false, errMsg: 'Please give the type and the number.' };
      if (!file || !DOCUMENT_TYPES.includes(file.type) || file.content.length > LARGEST_FILE) {
        return { success: false, errMsg: 'Please upload a JPG, PNG or PDF file of up to 10MB.' };
      }
      // The document's content is kept in the profile itself, whereas a photo goes to the uploads
      // and leaves only its URL. The filename is built from the member id, not taken from the
      // upload.
      const kept = { filename: `identity-${account.memberId}`, type: file.type, content: file.content };
      profileOf(world, account).identity = { idType, idNumber, file: kept, status: 'IN_REVIEW' };
      return finishStep(world, account, 'IDENTITY_VERIFICATION');
    }),

    SKIP_UPLOAD_PHOTO_ENROLL: signedIn(({ world, account }) =>
      finishStep(world, account, 'UPLOAD_PHOTO_ENROLL'),
    ),
    SKIP_ID_DOCUMENT: signedIn(({ world, account }) => finishStep(world, account, 'IDENTITY_VERIFICATION')),
  }),
};

import type { EnquiryDetail, EnquiryHeader } from '@/enquiry-detail';
import { wayToContact } from './wayToContact';

const contact = { buttonType: 'CONTACT' };
const takesBids = { ...contact, showContactLaterButton: true };

test.each<[string, EnquiryDetail, EnquiryHeader, boolean, string]>([
  ['"Contact Now!"', takesBids, {}, false, 'withoutMessage'],
  ['"Contact Later"', takesBids, {}, true, 'composer'],
  ['"Contact with a message" on a trial class', contact, { isTrialClass: true }, true, 'composer'],
  ['"Contact with a message" in the review hour', { buttonType: 'REVIEW' }, {}, true, 'composer'],
  ['"Contact" on a job', { ...contact, enquiryType: 'JOB' }, {}, false, 'composer'],
  ['"Contact with a message" without an ID', { buttonType: 'ID_VERIFY' }, {}, true, 'verifyId'],
])('%s', (_, detail, header, asksToWrite, way) => {
  expect(wayToContact({ header, detail }, asksToWrite)).toBe(way);
});

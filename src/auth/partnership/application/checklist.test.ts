import type { AllSignUpInfoReply } from '../api';
import { checklistOf, mayContinue } from './checklist';

const COMPLETE: AllSignUpInfoReply = {
  profilePhotoDetails: { status: 'ACTIVE' },
  pricingDetails: { pricingDetailsCompleted: true, maxPrice: 500, pricingType: 'per hour' },
  identityDocumentDetails: { status: 'IN_REVIEW' },
  emailVerificationDetails: { emailVerified: true },
};

test.each<[AllSignUpInfoReply, string[], boolean]>([
  [{}, [], true],
  [{ profilePhotoDetails: { status: 'PENDING' } }, ['Profile Photo: Pending'], false],
  [{ profilePhotoDetails: { status: 'REJECTED' } }, ['Profile Photo: Rejected'], true],
  [{ identityDocumentDetails: { status: 'PENDING' } }, ['Identity Document: Pending'], false],
  [{ identityDocumentDetails: { status: 'REJECTED' } }, ['Identity Document: Rejected'], true],
  [{ pricingDetails: { maxPrice: 500 } }, ['Pricing: Pending'], false],
  [{ emailVerificationDetails: undefined }, ['Email Verification: Pending'], false],
])('%j lacks %j, and continues: %s', (change, missing, continues) => {
  const info = { ...COMPLETE, ...change };
  const items = checklistOf(info);
  expect(items.filter((item) => item.isMissing).map(({ title, value }) => `${title}: ${value}`)).toEqual(
    missing,
  );
  expect(JSON.stringify(items)).not.toContain('undefined');
  expect(mayContinue(info)).toBe(continues);
});

import { withQuery } from '@/services/network/query';
import type { AllSignUpInfoReply } from '../api';

export type ChecklistItem = {
  title: string;
  value?: string;
  picture?: string;
  isMissing?: boolean;
  /** The marketplace's page on which it is given or changed. */
  page?: string;
  /** The step of sign-up that gives it. */
  step?: 'UploadPhotoEnrollPage' | 'IdentityUploadPage';
};

const PENDING = { value: 'Pending', isMissing: true };

export function checklistOf(info: AllSignUpInfoReply, providerId?: string | number): ChecklistItem[] {
  const { profileInformation: profile, profilePhotoDetails: photo, pricingDetails: pricing } = info;
  const { identityDocumentDetails: identity, emailVerificationDetails: email } = info;
  const page = (path: string, more?: object) => withQuery(path, { fromPage: 'assuredSignUp', ...more });
  return [
    {
      title: 'Profile',
      value: joined(', ', profile?.name, profile?.gender),
      page: page('/newProvider/personalInfromation', { providerId }),
    },
    {
      title: 'Profile Photo',
      ...(missingUpload(photo?.status, 'UploadPhotoEnrollPage') ?? { picture: photo?.imageUrl }),
    },
    { title: 'Background & Experience', value: info.backgroundCheck },
    {
      title: 'Classes Conducted',
      value: info.classesConducted,
      page: page('/branch/showCategories', { providerId }),
    },
    {
      title: 'Pricing',
      ...(pricing?.pricingDetailsCompleted
        ? { value: joined(' ', '₹', pricing.maxPrice, pricing.pricingType) }
        : PENDING),
      page: page('/newProvider/branchPricingInfo'),
    },
    {
      title: 'Identity Document',
      ...(missingUpload(identity?.status, 'IdentityUploadPage') ?? {
        value: joined(' ', identity?.type?.name, identity?.id),
      }),
    },
    { title: 'Phone Verification', value: info.phoneVerificationDetails },
    {
      title: 'Email Verification',
      ...(email?.emailVerified ? { value: email.email } : PENDING),
      page: page('/newProvider/emailVerification'),
    },
  ];
}

/** A rejected photo or document asks for a new one, but does not hold the application back. */
export function mayContinue(info: AllSignUpInfoReply) {
  return (
    info.emailVerificationDetails?.emailVerified === true &&
    info.pricingDetails?.pricingDetailsCompleted === true &&
    info.identityDocumentDetails?.status !== 'PENDING' &&
    info.profilePhotoDetails?.status !== 'PENDING'
  );
}

function missingUpload(status: string | undefined, step: ChecklistItem['step']) {
  if (status === 'PENDING') return { ...PENDING, step };
  return status === 'REJECTED' ? { value: 'Rejected', isMissing: true, step } : undefined;
}

const joined = (separator: string, ...parts: (string | number | undefined)[]) =>
  parts.filter((part) => part !== undefined && part !== '').join(separator);

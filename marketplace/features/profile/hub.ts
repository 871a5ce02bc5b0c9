import { type Feature, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import {
  answeredCategories,
  introVideos,
  isAccepted,
  profileOf,
  type Review,
  webMediaOf,
} from '../../tables';
import { type Account, defineAccountFields, fullName } from '../../world/accounts';
import type { World } from '../../world/world';

const winner = defineAccountFields(
  { awardYears: [] as number[] },
  { tutor: { awardYears: [2024, 2023] }, newhome: { awardYears: [2024] }, institute: { awardYears: [2023] } },
);

const REVIEW_WORDS: Record<Review, string> = {
  IN_REVIEW: 'Uploaded, in review',
  ACTIVE: 'Approved',
  REJECTED: 'Rejected',
};

export const profileHub: Feature = {
  endpoints: handlers({
    PROFILE_INFO: signedIn(({ world, account }) => ({ profileInfo: sectionsOf(world, account) })),

    DELETE_PROFILE_PICTURE: signedIn(({ world, account }) => {
      profileOf(world, account).photo = null;
      return { success: true };
    }),

    GET_ALL_AWARD_LIST: signedIn(({ world, account }) => ({
      finalAwardList: winner(account).awardYears.map((awardYear) => ({
        awardYear,
        awardLabel: `Brivolo Excellence Award ${awardYear}`,
        duration: `July to December ${awardYear}`,
        awardText: 'For outstanding reviews from Students.',
        downloadLink: `${world.origin}/tutors/${account.memberId}/awards/${awardYear}/certificate`,
      })),
    })),
  }),
};

function sectionsOf(world: World, account: Account) {
  const profile = profileOf(world, account);
  const { photo, identity, degree, summary, tagline } = profile;
  const taught = answeredCategories(profile)
    .map(({ topicName }) => topicName)
    .join(', ');
  const { photos, videos, documents } = webMediaOf(world, account);
  const items = photos + videos + documents + introVideos.of(world, account).length;
  const place = [profile.address?.address1, profile.locality, 'India'].filter(Boolean).join(', ');
  const pictureTitle = account.providerType === 'COMPANY' ? 'Institute Logo' : 'Profile Picture';
  const uploadWords = (upload: { status: Review } | null) =>
    upload ? REVIEW_WORDS[upload.status] : 'Not uploaded';
  return {
    profile_information: section(
      'Profile Information',
      'provider/editProfile',
      tagline || 'Add a tagline',
      tagline,
    ),
    phone_number: section(
      'Phone Number',
      'provider/editPhoneNumber',
      account.mobileNumber,
      account.isPhoneVerified,
    ),
    about_institute: section(
      'About the Institute',
      'provider/aboutInstitute',
      summary ? fullName(account) : 'Not added',
      summary,
    ),
    brivolo_verified_badge: section(
      'Brivolo Verified Badge',
      '',
      identity ? uploadWords(identity) : 'Upload an identity document',
      isAccepted(identity),
    ),
    profile_picture: section(pictureTitle, '', uploadWords(photo), isAccepted(photo)),
    qualification_experience: section(
      'Qualification & Experience',
      'provider/qualification',
      degree?.university ?? 'Not added',
      degree,
    ),
    tutoring_info: section('Tutoring Information', 'branch/topicDetails', taught || 'Not added', taught),
    address: section('Address', 'branch/addAddress', place, profile.locality),
    branches: section('Branches', 'branch/branchList', place, profile.address),
    gallery: section('Gallery', '', `${items} ${items === 1 ? 'item' : 'items'}`, items),
    social_verification: section(
      'Social Verification',
      'provider/socialVerification',
      'Link your social accounts',
      true,
    ),
    customise_profile_url: section(
      'Customise Profile URL',
      'provider/customiseUrl',
      `/tutors/${account.memberId}`,
      true,
    ),
    brivolo_profile: section(
      'Your Profile on Brivolo',
      `tutors/${account.memberId}`,
      'See it as Students do',
      true,
    ),
  };
}

function section(title: string, url: string, info: string, isComplete: unknown) {
  return { title, url, info, status: isComplete ? 'complete' : 'incomplete' };
}

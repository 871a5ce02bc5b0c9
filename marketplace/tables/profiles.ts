import type { Account } from '../world/accounts';
import { categories } from '../world/catalogue';
import type { StoredFile } from '../world/uploads';
import { defineTable, type World } from '../world/world';
import { TOPICS } from './enquiries/catalogue';

/** "PENDING" is not among them: that is what a missing photo or document is called. */
export type Review = 'IN_REVIEW' | 'ACTIVE' | 'REJECTED';

export type Topic = { topicId: number; topicName: string };

export interface TaughtCategory extends Topic {
  branchTopicId: number;
  /** By the question's name; null until its questions are answered. */
  answers: Record<string, string> | null;
}

/** What a provider has told the marketplace about themselves. */
export interface Profile {
  gender: string;
  /** Of an institute. */
  contactPerson: string;
  locality: string;
  /** Abroad, the place that was picked. */
  placeId: string;
  address: { address1: string; address2: string; landmark: string } | null;
  languages: { name: string; proficiency: string }[];
  degree: { typeId: number; university: string; status: string; yearofComplete: number | null } | null;
  summary: string;
  photo: { url: string; status: Review } | null;
  /** The file lies here and not among the uploads, so that no address serves it. */
  identity: { idType: string; idNumber: string; file: StoredFile; status: Review } | null;
  /** The main one first. */
  categories: TaughtCategory[];
  teachesNothingElse: boolean;
  tagline: string;
  /** Where their students are from. */
  schoolIds: number[];
  positiveReviews: number;
  /** The two lessons of the contact gate. */
  lessons: { hasWatchedVideo: boolean; hasReadTips: boolean };
}

/** What can be taught. A topic that enquiries ask for has the id that it has there. */
export const topics = categories.map(({ uniqueId, prefixToShow, searchName, postFixName }, place) => {
  const topicName = prefixToShow ? `${searchName} in ${postFixName}` : postFixName;
  const asked = TOPICS.find(({ topic }) => topic.topicName === topicName);
  return { uniqueId, topicName, topicId: asked?.topic.topicId ?? 401 + place };
});

/** By its number, or by the autocomplete's `uniqueId`. */
export const topicWithId = (id: string) =>
  topics.find(({ topicId, uniqueId }) => id === String(topicId) || id === uniqueId);

const PORTRAITS: Record<string, number> = { tutor: 7, partner: 8, newhome: 5, autoapply: 6, popups: 3 };

const profiles = defineTable(
  (world) => new Map(world.accounts.all.map((account) => [account, seededProfile(world, account)])),
);

/** Changed in place. An account that has just signed up starts with an empty one. */
export function profileOf(world: World, account: Account): Profile {
  const profile = profiles(world).get(account) ?? emptyProfile();
  profiles(world).set(account, profile);
  return profile;
}

/** A photo or a document counts from its upload on, unless it is rejected. */
export const isAccepted = (upload: { status: Review } | null) =>
  upload !== null && upload.status !== 'REJECTED';

export const answeredCategories = ({ categories }: Profile) =>
  categories.filter(({ answers }) => answers !== null);

/** Adds the category, unanswered, unless the profile has it. */
export function addCategory(world: World, profile: Profile, { topicId, topicName }: Topic): TaughtCategory {
  const taught = profile.categories.find((category) => category.topicId === topicId);
  if (taught) return taught;
  const added = { topicId, topicName, branchTopicId: world.nextId('branchTopic', 1_700_001), answers: null };
  profile.categories.push(added);
  return added;
}

function emptyProfile(): Profile {
  return {
    gender: 'UNKNOWN',
    contactPerson: '',
    locality: '',
    placeId: '',
    address: null,
    languages: [],
    degree: null,
    summary: '',
    photo: null,
    identity: null,
    categories: [],
    teachesNothingElse: false,
    tagline: '',
    schoolIds: [],
    positiveReviews: 0,
    lessons: { hasWatchedVideo: false, hasReadTips: false },
  };
}

function seededProfile(world: World, { name, nextStep, providerType }: Account): Profile {
  const profile = { ...emptyProfile(), locality: '560034, Koramangala, Bangalore' };
  const taught = TOPICS.slice(0, 2).map(({ topic }) => topic);
  if (nextStep === 'MAIN_ENROLLMENT_PAGE') {
    for (const topic of taught.slice(0, 1)) addCategory(world, profile, topic);
    return profile;
  }

  for (const topic of taught) {
    addCategory(world, profile, topic).answers = { onlineClasses: 'true', experience: '6', price: '500' };
  }
  profile.summary =
    'I have taught school students and working adults for six years. My classes start from what a learner already knows, and every week ends with a short test and a note for home.';
  const portrait = PORTRAITS[name];
  if (portrait) {
    profile.tagline = 'Patient tutor for board exams and spoken English';
    profile.schoolIds = [1, 4];
    profile.positiveReviews = 3;
    profile.photo = {
      url: `${world.origin}/assets/app/providerApp/portrait-${portrait}.png`,
      status: 'ACTIVE',
    };
  }
  if (providerType === 'COMPANY') {
    profile.address = { address1: '14, 5th Main Road', address2: '', landmark: 'Opposite the post office' };
  } else {
    profile.languages = [{ name: 'English', proficiency: 'PROFICIENT' }];
    profile.degree = {
      typeId: 4,
      university: 'Bangalore University',
      status: 'COMPLETED',
      yearofComplete: 2016,
    };
  }
  return profile;
}

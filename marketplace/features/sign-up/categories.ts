/*
 * Handles the sign-up steps about what a member teaches: the main category with its details, the
 * choice of further categories, and the questions on each of those. All of them work on the
 * categories list of the member's profile, in which the first entry is the main one and null
 * answers mark an entry still to be filled in. Saving checks everything before it writes, then
 * calls finishStep, whose result is the reply or part of it. The topic searches only read the
 * catalogue and leave out what the app says it already shows.
 */
import { type Feature, HttpError, type MemberCall, signedIn } from '../../core/feature';
import { handlers } from '../../core/handlers';
import type { Params } from '../../core/params';
import { addCategory, profileOf, type Topic, topics, topicWithId } from '../../tables';
import { matching } from '../../world/catalogue';
import { questionSetOf, readAnswers } from './questions';
import { finishStep } from './steps';

/**
 * The value is the place plus one, and readDegree turns it back into a place. Saved degrees keep
 * this number as typeId, so add new labels at the end: one put in the middle would change what the
 * saved numbers mean.
 */
const DEGREE_TYPES = [
  'Diploma',
  'Bachelor of Arts (B.A.)',
  'Bachelor of Engineering (B.E.)',
  'Bachelor of Science (B.Sc.)',
  'Bachelor of Education (B.Ed.)',
  'Master of Arts (M.A.)',
  'Master of Science (M.Sc.)',
  'Doctorate (Ph.D.)',
].map((label, place) => ({ label, value: place + 1 }));

const LOWEST_TYPICAL_PRICE: Record<string, number> = { online: 300, tutor: 350, homeTution: 450 };
/**
 * Counts the topics sent in one request for further categories; the main category is not among
 * them.
 */
const MOST_CATEGORIES = { INDIVIDUAL: 10, COMPANY: 20 };
const SUGGESTIONS = 6;
const CITY_ID = 1;

export const signUpCategories: Feature = {
  endpoints: handlers({
    ENROLLMENT_TOPIC_DETAILS: signedIn((call) => {
      const { locality, placeId } = profileOf(call.world, call.account);
      const main = mainCategory(call);
      return {
        providerType: call.account.providerType,
        topicAttributeList: [questionSetOf(main)],
        degreeTypes: DEGREE_TYPES,
        locality,
        cityId: CITY_ID,
        topicId: main.topicId,
        googleAddressId: placeId || undefined,
      };
    }),

    GET_MIN_MAX_PRICING: signedIn(({ params }) => {
      // Without a topicId, or with a tab that has no price here, both bounds are 0. The online tab
      // gives 300 to 600.
      const lowest = (params.has('topicId') && LOWEST_TYPICAL_PRICE[params.text('tabName')]) || 0;
      return { feeData: { minPricing: lowest, maxPricing: lowest * 2 } };
    }),

    SAVE_ENROLL_DETAILS: signedIn((call) => {
      const { world, account, params } = call;
      const category = ownCategory(call);
      const answers = readAnswers(params, account, category);
      const isCompany = account.providerType === 'COMPANY';
      const [languages, degree, address] = [readLanguages(params), readDegree(params), readAddress(params)];
      // A company is asked for an address, an individual for languages and a degree. Each reader
      // returns undefined for incomplete input, which becomes 'yes' here, so a single 'yes' is
      // enough to refuse the form.
      const errors = isCompany
        ? { addressError: yesUnless(address) }
        : { languageError: yesUnless(languages), educationError: yesUnless(degree) };
      // A missing price counts as 0 and so fails for an individual, who must ask at least 10. A
      // company passes without one.
      const hasPrice = isCompany || params.number('price', 0) >= 10;
      if (!answers || !hasPrice || Object.values(errors).includes('yes')) return { success: false, errors };

      // Nothing is stored before this point, so a refused form leaves the category and the profile
      // as they were.
      category.answers = answers;
      Object.assign(profileOf(world, account), isCompany ? { address } : { languages, degree });
      return finishStep(world, account, 'MAIN_ENROLLMENT_PAGE');
    }),

    FETCH_MORE_CATEGORIES: signedIn((call) => {
      const { topicId, topicName } = mainCategory(call);
      return { topicId, topicName, topicSearchList: relatedTo(topicId, [String(topicId)]) };
    }),

    FETCH_RELATED_TOPIC: signedIn(({ params }) =>
      relatedTo(params.number('selectedTopicId'), params.text('hideList').match(/\d+/g) ?? []),
    ),

    SEARCH_TOPIC_TO_ADD: signedIn(({ params }) => {
      const offered = topicsBut(params.text('hideList').split(','));
      return matching(offered, params.text('q'), (topic) => topic.topicName).map(rowOf);
    }),

    SAVE_ADDITIONAL_CATEGORIES: signedIn(({ world, account, params }) => {
      const ids = params.text('selectedTopicId').split(',');
      const chosen = ids.flatMap((id) => topicWithId(id) ?? []);
      // An id without a topic drops out in the flatMap, which leaves fewer topics than ids. Three
      // ids with two known topics are thus refused as a whole, not saved in part.
      if (chosen.length < ids.length || chosen.length > MOST_CATEGORIES[account.providerType]) {
        return { success: false };
      }
      // The entry at place 0 stays even while it has no answers, because mainCategory finds the
      // main category by its place.
      const profile = profileOf(world, account);
      // A second try takes the place of a first whose reply was lost.
      profile.categories = profile.categories.filter(({ answers }, place) => place === 0 || answers);
      for (const topic of chosen) addCategory(world, profile, topic);
      return finishStep(world, account, 'ADD_CATEGORIES_ENROLL');
    }),

    FETCH_ADDITIONAL_TOPIC_DETAILS: signedIn((call) => {
      const open = unanswered(call);
      if (open.length > 0) return { success: true, topicAttributeList: open.map(questionSetOf) };
      // Nothing is left to ask, so the step ends here. The success field must follow the spread to
      // have the last word over the reply of finishStep.
      return { ...finishStep(call.world, call.account, 'RELATED_CATEGORIES_ENROLL'), success: false };
    }),

    SAVE_TOPIC_DETAIL_ON_EACH_STEP: signedIn((call) => {
      const category = ownCategory(call);
      const answers = readAnswers(call.params, call.account, category);
      if (!answers) return { success: false, message: 'Please answer every question.' };
      category.answers = answers;
      // The answers have to be stored before this count, or the category just answered would still
      // be open and the step would never end. With two open categories, the first save leaves one
      // and only the second finishes the step.
      if (unanswered(call).length === 0) finishStep(call.world, call.account, 'RELATED_CATEGORIES_ENROLL');
      return { success: true, currentDisplayBlock: category.branchTopicId };
    }),
  }),
};

const categoriesOf = ({ world, account }: MemberCall) => profileOf(world, account).categories;
const unanswered = (call: MemberCall) => categoriesOf(call).filter(({ answers }) => answers === null);
const yesUnless = (given: unknown) => (given ? 'no' : 'yes');
const rowOf = ({ topicId, topicName }: Topic) => ({ id: topicId, name: topicName });
/**
 * Ids are compared as text because the hidden ones come straight from request parameters. The
 * filter makes a new array, so relatedTo can sort the result without reordering the shared topics.
 */
const topicsBut = (hidden: string[]) => topics.filter(({ topicId }) => !hidden.includes(String(topicId)));

function mainCategory(call: MemberCall) {
  const [main] = categoriesOf(call);
  if (!main) throw new HttpError(404, 'The member teaches nothing');
  return main;
}

/**
 * Looks only among the member's own categories, by branchTopicId and not topicId, so the id of a
 * category the member has not added gives a 404.
 */
function ownCategory(call: MemberCall) {
  const category = categoriesOf(call).find(({ branchTopicId }) => branchTopicId === call.params.number('id'));
  if (!category) throw new HttpError(404, 'No such category');
  return category;
}

/** The catalogue lists kindred topics side by side. */
export function relatedTo(topicId: number | undefined, hidden: string[]) {
  const placeOf = (id: number | undefined) => topics.findIndex((topic) => topic.topicId === id);
  // Closeness is the difference of places in the full list, hidden topics included. For a topic at
  // place 7, places 6 and 8 are both at distance 1, and the stable sort keeps 6 first. The topic
  // itself is at distance 0 and leads the list unless it is hidden. An unknown or absent id has
  // place -1, which yields the first topics of the catalogue.
  const distance = (topic: Topic) => Math.abs(placeOf(topic.topicId) - placeOf(topicId));
  return topicsBut(hidden)
    .sort((one, other) => distance(one) - distance(other))
    .slice(0, SUGGESTIONS)
    .map(rowOf);
}

/**
 * Names and proficiencies arrive as two comma-separated lists matched by position. Two names with
 * one proficiency leave the second blank, and one blank refuses the whole list. Empty text splits
 * into one empty name, so sending no language is refused too.
 */
function readLanguages(params: Params) {
  const proficiencies = params.text('provider.languagePreference').split(',');
  const languages = params
    .text('provider.language.value')
    .split(',')
    .map((name, place) => ({ name, proficiency: proficiencies[place] ?? '' }));
  return languages.every(({ name, proficiency }) => name && proficiency) ? languages : undefined;
}

function readDegree(params: Params) {
  const degree = {
    typeId: params.number('degree.typeId', 0),
    university: params.text('degree.university'),
    status: params.text('degree.status'),
    yearofComplete: params.number('degree.yearofComplete') ?? null,
  };
  // A degree still being pursued needs no year; a completed one does.
  const isDated = degree.status === 'PURSUING' || (degree.status === 'COMPLETED' && degree.yearofComplete);
  // A missing typeId becomes 0 and looks up place -1, where there is no label, so the degree is
  // refused just like one with a number above 8.
  return isDated && degree.university && DEGREE_TYPES[degree.typeId - 1] ? degree : undefined;
}

/**
 * Only the first line is required; the second line and the landmark may be empty.
 */
function readAddress(params: Params) {
  const line = (name: string) => params.text(`address.${name}`);
  const address = { address1: line('address1'), address2: line('address2'), landmark: line('landmark') };
  return address.address1 ? address : undefined;
}

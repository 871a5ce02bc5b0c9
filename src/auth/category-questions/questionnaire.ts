import type { Attribute, Option, TopicQuestionSet } from './api';

export type TopicAnswers = Record<string, string | number | true>;

/** A question set with what has been entered for it. */
export type Questionnaire = {
  set: TopicQuestionSet;
  ticked: Option[];
  /** By the select's name. */
  choices: Record<string, string | undefined>;
  distance: string;
  experience: number | undefined;
  price: string;
};

export type Question = Attribute & { key: string; name: string; values: Option[] };

export const CLASS_LOCATIONS: Record<string, { label: string; tabName: string; distance?: string }> = {
  onlineClasses: { label: 'I can teach Live Online using Zoom.', tabName: 'online' },
  regularClasses: {
    label: 'I can teach at My Home',
    tabName: 'tutor',
    distance: 'What distance do you want to receive enquiries from students?',
  },
  homeTutions: {
    label: "I can teach at the Student's Home",
    tabName: 'homeTution',
    distance: 'How long are you willing to travel(km)?',
  },
};

const QUESTION_TYPES = ['classLocation', 'checkbox', 'select'];
const LONGEST_DISTANCE = 25;
const LOWEST_PRICE = 10;

/** Distance, experience, price and every choice that the new set offers too carry over from `before`. */
export function startQuestionnaire(set: TopicQuestionSet, before?: Questionnaire): Questionnaire {
  const questions = questionsOf(set);
  const { distance = '5', experience, price = '' } = before ?? {};
  const ticked = questions.flatMap(({ values }) => values.filter((option) => option.checked));
  const choices: Questionnaire['choices'] = {};
  for (const { name, values } of questions) {
    const kept = before?.choices[name];
    if (values.some(({ value }) => value === kept)) choices[name] = kept;
  }
  return { set, ticked, choices, distance, experience, price };
}

/** A question that answers lead to is shown while one of them is chosen in a question that is shown itself. */
export function shownQuestions(sheet: Questionnaire): Question[] {
  const questions = questionsOf(sheet.set);
  const followers = new Map(Object.entries(sheet.set.conditionalValues ?? {}));
  const needAnswer = new Set([...followers.values()].flat());
  const shown = new Set(questions.filter(({ key, display }) => display !== false && !needAnswer.has(key)));
  // Those that are added on the way have their turn too.
  for (const question of shown) {
    const keys = chosenIn(sheet, question).flatMap((value = '') => followers.get(value) ?? []);
    for (const follower of questions) if (keys.includes(follower.key)) shown.add(follower);
  }
  return questions.filter((question) => shown.has(question));
}

export function flip(sheet: Questionnaire, option: Option): Questionnaire {
  const others = sheet.ticked.filter((other) => other !== option);
  return { ...sheet, ticked: others.length < sheet.ticked.length ? others : [...others, option] };
}

export function choose(sheet: Questionnaire, { name }: Question, value: string | undefined): Questionnaire {
  return { ...sheet, choices: { ...sheet.choices, [name]: value } };
}

export function distanceQuestion(sheet: Questionnaire, classLocation: Question) {
  const [first, second] = tickedIn(sheet, classLocation);
  if (second) return 'How far away enquiries from students do you want to receive?';
  return CLASS_LOCATIONS[first?.name ?? '']?.distance;
}

/** `failing` holds, from the top down, the keys of attributes, "distanceToTravel" and "experience". */
export function collectAnswers(sheet: Questionnaire, { asksExperience }: { asksExperience: boolean }) {
  const answers: TopicAnswers = { id: sheet.set.branchTopicId };
  const failing: string[] = [];
  function answer(key: string, name: string, value: string | number = '') {
    answers[name] = value;
    if (value === '') failing.push(key);
  }

  for (const question of shownQuestions(sheet)) {
    const ticked = tickedIn(sheet, question);
    const { key, name, type } = question;
    if (type === 'select') answer(key, name, sheet.choices[name]);
    if (type === 'checkbox') answer(key, name, ticked.map(({ value }) => value).join(','));
    if (type !== 'classLocation') continue;

    for (const option of ticked) answers[option.name ?? ''] = true;
    if (ticked.length === 0) failing.push(key);
    if (!distanceQuestion(sheet, question)) continue;
    const kilometres = Number.parseInt(sheet.distance, 10);
    if (kilometres >= 1 && kilometres <= LONGEST_DISTANCE) answers.distanceToTravel = sheet.distance;
    else failing.push('distanceToTravel');
  }
  if (asksExperience) answer('experience', 'experience', sheet.experience);
  return { answers, failing };
}

export function priceError(price: string) {
  if (price === '') return 'Please enter the price you charge.';
  return Number(price) >= LOWEST_PRICE ? undefined : 'Please enter a price that is not less than 10.';
}

function questionsOf({ attributes = {} }: TopicQuestionSet): Question[] {
  return Object.entries(attributes)
    .filter(([, { type = '' }]) => QUESTION_TYPES.includes(type))
    .map(([key, { name = key, values = [], ...attribute }]) => {
      const isLocation = attribute.type === 'classLocation';
      const offered = values.filter(
        (option) => !isLocation || Object.hasOwn(CLASS_LOCATIONS, option.name ?? ''),
      );
      return { ...attribute, key, name, values: offered };
    });
}

function tickedIn({ ticked }: Questionnaire, { values }: Question) {
  return values.filter((option) => ticked.includes(option));
}

const chosenIn = (sheet: Questionnaire, question: Question) =>
  question.type === 'select'
    ? [sheet.choices[question.name]]
    : tickedIn(sheet, question).map(({ value }) => value);

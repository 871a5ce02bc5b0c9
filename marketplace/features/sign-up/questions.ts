/*
 * Decides which questions a category asks and checks the answers sent back. The question set is
 * built afresh from the topic's name each time, and reading the answers uses that same set, so
 * what is shown and what is accepted cannot drift apart. Some questions stay hidden until a
 * certain option is chosen, and they are required only then.
 */
import type { Attribute, TopicQuestionSet } from '@/auth/category-questions/api';
import type { Params } from '../../core/params';
import type { TaughtCategory } from '../../tables';
import type { Account } from '../../world/accounts';

/**
 * Each name is at once the value of an option, the request flag that selects it and the key under
 * which the answer is stored.
 */
const LOCATIONS = ['onlineClasses', 'regularClasses', 'homeTutions'];

const optionsOf = (...labels: string[]) => labels.map((label) => ({ label, value: label }));

const CLASS_LOCATION = {
  type: 'classLocation',
  formText: 'Where do you teach?',
  values: LOCATIONS.map((name) => ({ name, value: name })),
};

const SCHOOL_QUESTIONS: Record<string, Attribute> = {
  boards: {
    type: 'checkbox',
    formText: 'Which boards do you teach?',
    values: [
      ...optionsOf('CBSE', 'ICSE', 'State Board'),
      { label: 'GCSE', value: 'GCSE', countryNamesString: 'United Kingdom' },
      { label: 'Common Core', value: 'Common Core', countryNamesString: 'United States' },
    ],
  },
  medium: {
    type: 'select',
    formText: 'In which medium?',
    values: optionsOf('English', 'Hindi', 'Regional language'),
    display: false,
  },
};

const SKILL_QUESTIONS: Record<string, Attribute> = {
  level: {
    type: 'select',
    formText: 'Up to which level do you teach?',
    values: optionsOf('Beginner', 'Intermediate', 'Advanced'),
  },
  goals: {
    type: 'checkbox',
    formText: 'What do you prepare learners for?',
    values: optionsOf('Certification', 'Competitions', 'Work & interviews'),
    display: false,
  },
};

export function questionSetOf({ branchTopicId, topicName }: TaughtCategory) {
  // The name alone decides: a topic with "Tuition" in it, in this spelling, gets the school
  // questions, any other the skill questions.
  const isSchool = topicName.includes('Tuition');
  const questions = { classLocation: CLASS_LOCATION, ...(isSchool ? SCHOOL_QUESTIONS : SKILL_QUESTIONS) };
  const attributes: Record<string, Attribute> = Object.fromEntries(
    Object.entries(questions).map(([name, question]) => [name, { name, ...question }]),
  );
  // Maps a chosen option to the hidden questions it reveals. The keys must match option values and
  // the entries must match question names exactly, or the question stays hidden.
  const conditionalValues: Record<string, string[]> = isSchool
    ? { 'State Board': ['medium'] }
    : { Advanced: ['goals'] };
  return { branchTopicId, topicName, attributes, conditionalValues } satisfies TopicQuestionSet;
}

/** Nothing when a question that was due has no answer, or one that it does not offer. */
export function readAnswers(params: Params, account: Account, category: TaughtCategory) {
  const { attributes, conditionalValues } = questionSetOf(category);
  // Places to teach come as separate flags, and at least one is required. They are settled here,
  // which is why the loop below passes over classLocation.
  const locations = LOCATIONS.filter((name) => params.flag(name));
  if (locations.length === 0) return undefined;
  const answers = Object.fromEntries(locations.map((name) => [name, 'true']));

  // Filled while the loop runs, so a question that reveals another must stand before it. Boards of
  // "CBSE,State Board" reveal medium, which is then due; "CBSE" alone leaves it out, and an answer
  // sent for it is not kept.
  const revealed: string[] = [];
  for (const [name, { type, values = [], display }] of Object.entries(attributes)) {
    if (type === 'classLocation' || (display === false && !revealed.includes(name))) continue;
    const chosen = params.text(name).split(',');
    // Empty text splits into one empty value, which no option has, so an unanswered question is
    // refused in the same way as an unknown option.
    if (!chosen.every((value) => values.some((option) => option.value === value))) return undefined;
    answers[name] = params.text(name);
    revealed.push(...chosen.flatMap((value) => conditionalValues[value] ?? []));
  }

  // An individual must give experience as a number other than 0; a company may leave it out.
  if (account.providerType === 'INDIVIDUAL' && !params.number('experience')) return undefined;
  for (const name of ['distanceToTravel', 'experience', 'price']) {
    if (params.has(name)) answers[name] = params.text(name);
  }
  return answers;
}

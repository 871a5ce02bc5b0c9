import type { Option, TopicQuestionSet } from './api';
import {
  choose,
  collectAnswers,
  distanceQuestion,
  flip,
  type Question,
  type Questionnaire,
  shownQuestions,
  startQuestionnaire,
} from './questionnaire';

const options = (...values: string[]) => values.map((value) => ({ value, name: value }));

function setWith(levels: string[]): TopicQuestionSet {
  return {
    branchTopicId: 8,
    attributes: {
      where: { type: 'classLocation', values: options('onlineClasses', 'regularClasses', 'homeTutions') },
      levelKey: { type: 'select', name: 'level', values: options(...levels) },
      exams: { type: 'checkbox', name: 'exams', values: options('A', 'B'), display: false },
      unknown: { type: 'slider', name: 'unknown' },
    },
    conditionalValues: { High: ['exams'] },
  };
}

const question = (sheet: Questionnaire, key: string) =>
  shownQuestions(sheet).find((shown) => shown.key === key) as Question;
const tick = (sheet: Questionnaire, key: string, ...values: string[]) =>
  values.reduce(
    (before, value) =>
      flip(before, question(sheet, key).values.find((option) => option.value === value) as Option),
    sheet,
  );
const pick = (sheet: Questionnaire, level: string) => choose(sheet, question(sheet, 'levelKey'), level);
const collect = (sheet: Questionnaire) => collectAnswers(sheet, { asksExperience: false });
const fresh = () => startQuestionnaire(setWith(['Low', 'High']));

test.each([
  [[], undefined],
  [['onlineClasses'], undefined],
  [['regularClasses'], /^What distance/],
  [['homeTutions'], /^How long/],
  [['onlineClasses', 'homeTutions'], /^How far/],
  [['regularClasses', 'regularClasses'], undefined],
])('pressing %j asks for the distance with %s', (pressed, asked) => {
  const sheet = tick(fresh(), 'where', ...pressed);
  expect(distanceQuestion(sheet, question(sheet, 'where'))).toEqual(asked && expect.stringMatching(asked));
  expect(collect(sheet).answers.distanceToTravel).toBe(asked && '5');
});

test.each([
  ['', false],
  ['0', false],
  ['05', true],
  ['25', true],
  ['26', false],
])('the distance "%s" passes: %s', (distance, passes) => {
  const { failing } = collect({ ...tick(fresh(), 'where', 'homeTutions'), distance });
  expect(failing.includes('distanceToTravel')).toBe(!passes);
});

test('a question is checked and answered only while a choice shows it', () => {
  const shown = pick(tick(fresh(), 'where', 'onlineClasses'), 'High');
  expect(collect(shown).failing).toEqual(['exams']);
  const answered = tick(shown, 'exams', 'B', 'A');
  expect(collect(answered).answers.exams).toBe('A,B');
  expect(collect(pick(answered, 'Low'))).toEqual({
    answers: { id: 8, onlineClasses: true, level: 'Low' },
    failing: [],
  });
});

test('a question stays while another answer needs it, and goes with the question that led to it', () => {
  const sheet = startQuestionnaire({
    branchTopicId: 8,
    attributes: {
      boards: { type: 'checkbox', values: options('State', 'National') },
      medium: { type: 'select', values: options('English', 'Regional'), display: false },
      language: { type: 'checkbox', values: options('Marathi'), display: false },
    },
    conditionalValues: { State: ['medium'], National: ['medium'], Regional: ['language'] },
  });
  const keys = (shown: Questionnaire) => shownQuestions(shown).map(({ key }) => key);
  const both = tick(sheet, 'boards', 'State', 'National');
  const answered = choose(both, question(both, 'medium'), 'Regional');
  expect(keys(answered)).toEqual(['boards', 'medium', 'language']);
  const one = tick(answered, 'boards', 'State');
  expect(keys(one)).toEqual(['boards', 'medium', 'language']);
  expect(keys(tick(one, 'boards', 'National'))).toEqual(['boards']);
});

test('the next category keeps a choice, and what it shows, only if it offers that choice', () => {
  const before = tick(pick(fresh(), 'High'), 'where', 'onlineClasses');
  expect(collect(startQuestionnaire(setWith(['High']), before)).failing).toEqual(['where', 'exams']);
  expect(collect(startQuestionnaire(setWith(['Low']), before)).failing).toEqual(['where', 'levelKey']);
});

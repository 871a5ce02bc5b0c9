import {
  type ClassChoice,
  chosenClasses,
  NO_CHOICE,
  tickSearch,
  titledFirst,
  toggleSuggestion,
} from './classChoice';

const PRESSES: Record<string, (choice: ClassChoice) => ClassChoice> = {
  A: (choice) => toggleSuggestion(choice, { id: 1, name: 'A' }),
  B: (choice) => toggleSuggestion(choice, { id: 2, name: 'B' }),
  found: (choice) => tickSearch(choice, true, { id: 'topic-9', name: 'found' }),
  box: (choice) => tickSearch(choice, !choice.isSearchTicked),
};

test.each([
  ['B A', 'B A'],
  ['A B A', 'B'],
  ['A found', 'found'],
  ['found A', 'A'],
  ['found A box', 'found'],
  ['A found box', ''],
  ['A box', 'A'],
])('pressing "%s" sends "%s"', (presses, sent) => {
  const choice = presses.split(' ').reduce((before, press) => PRESSES[press]?.(before) ?? before, NO_CHOICE);
  expect(
    chosenClasses(choice)
      .map(({ name }) => name)
      .join(' '),
  ).toBe(sent);
});

test('the class whose name holds the title is asked about first', () => {
  const sets = [{ topicName: 'Guitar' }, { topicName: 'Class 10 maths tuition' }];
  expect([titledFirst(sets, 'Maths'), titledFirst(sets, 'Yoga')]).toEqual([[...sets].reverse(), sets]);
});

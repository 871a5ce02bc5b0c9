export type ClassOption = { id: string | number; name: string };

/** One request names either suggestions or the searched class, so ticking the one kind unticks the other. */
export type ClassChoice = { suggestions: ClassOption[]; searched?: ClassOption; isSearchTicked: boolean };

export const NO_CHOICE: ClassChoice = { suggestions: [], isSearchTicked: false };

export function toggleSuggestion({ suggestions, searched }: ClassChoice, option: ClassOption): ClassChoice {
  const others = suggestions.filter(({ id }) => id !== option.id);
  const wasTicked = others.length < suggestions.length;
  return { suggestions: wasTicked ? others : [...others, option], searched, isSearchTicked: false };
}

export function tickSearch(
  choice: ClassChoice,
  isSearchTicked: boolean,
  searched = choice.searched,
): ClassChoice {
  return { suggestions: isSearchTicked && searched ? [] : choice.suggestions, searched, isSearchTicked };
}

/** In the order in which they were ticked. */
export const chosenClasses = ({ suggestions, searched, isSearchTicked }: ClassChoice) =>
  searched && isSearchTicked ? [searched] : suggestions;

export function titledFirst<Set extends { topicName?: string }>(sets: Set[], title = '') {
  const titled = sets.find(({ topicName }) => topicName?.toLowerCase().includes(title.toLowerCase()));
  return titled ? [titled, ...sets.filter((set) => set !== titled)] : sets;
}
